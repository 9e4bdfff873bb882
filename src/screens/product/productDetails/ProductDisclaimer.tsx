import { StyleSheet } from 'react-native';
import { StaticContentCodes, useStaticContent } from '@/catalog/useStaticContent';
import { RichText, wrapWithParagraphIfNeeded } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

/** The legal note at the foot of the page; nothing until it has arrived. */
export function ProductDisclaimer() {
  const { html } = useStaticContent(StaticContentCodes.ProductDisclaimer, {
    fetchPolicy: 'cache-first',
  });
  return (
    <RichText
      text={wrapWithParagraphIfNeeded(html)}
      stylesheet={{ p: styles.paragraph }}
      style={styles.block}
    />
  );
}

const styles = StyleSheet.create({
  block: { marginTop: vp(5), marginHorizontal: vp(20) },
  paragraph: { ...Typography.system112, fontStyle: 'italic', color: Colors.supportSecondary600 },
});
