import { StyleSheet } from 'react-native';
import { RichText, wrapWithParagraphIfNeeded } from '@/ui';
import { Colors, FontFamilies, Typography } from '@/ui/theme';

export function PointsParagraph({ html }: { html: string }) {
  return <RichText text={wrapWithParagraphIfNeeded(html)} stylesheet={styles} />;
}

const styles = StyleSheet.create({
  p: Typography.body315,
  em: { fontFamily: FontFamilies.INTER_SEMIBOLD, color: Colors.accentPrimary500 },
  strong: { fontFamily: FontFamilies.INTER_BOLD },
});
