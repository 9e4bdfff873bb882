import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useStaticContentsLazyQuery } from '@/api/operations.generated';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { StaticContentCodes } from '@/state/enums/staticContentCodes';
import { RichText, wrapWithParagraphIfNeeded } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

/** The legal note at the foot of the page; nothing until it has arrived. */
export function ProductDisclaimer() {
  const [load, { data }] = useStaticContentsLazyQuery({ fetchPolicy: 'cache-first' });
  useEffect(() => {
    const where = { code: StaticContentCodes.ProductDisclaimer };
    const frame = requestAnimationFrame(() => ignoreFailure(load({ variables: { where } })));
    return () => cancelAnimationFrame(frame);
  }, [load]);

  const html = data?.staticContents?.[0]?.content?.html ?? undefined;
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
