/*
 * Loads one text of the server by its code and shows it as styled rich text in a full-screen
 * sheet. The hook's loading and error state and the absence of HTML are handed to LoadedContent,
 * with the hook's retry as the way to load again. The title sits outside LoadedContent, so it
 * shows whatever the state of the request.
 */
import { StyleSheet, Text, type TextProps } from 'react-native';
import { useStaticContent } from '@/catalog/useStaticContent';
import { LoadedContent, RichText, Sheet, wrapWithParagraphIfNeeded } from '@/ui';
import { Colors, FontFamilies, Styles, Typography, vp } from '@/ui/theme';

/** The scroll offset by which the page's own title has left the view. */
const HEADER_TITLE_OFFSET = 35;

interface StaticContentContainerProps {
  title: string;
  code: string;
  onClose: () => void;
  /**
   * Spread before the title's own style, so a style passed here has no effect, while a role passed
   * here would replace "heading".
   */
  titleProps?: TextProps;
}

/** A full-height sheet with one of the server's texts. */
export function StaticContentContainer({
  title,
  code,
  onClose,
  titleProps,
}: StaticContentContainerProps) {
  const { html, error, loading, retry } = useStaticContent(code, { fetchPolicy: 'no-cache' });
  return (
    <Sheet fullScreen title={title} headerAnimThreshold={HEADER_TITLE_OFFSET} onClose={onClose}>
      <Text role="heading" {...titleProps} style={styles.title}>
        {title}
      </Text>
      <LoadedContent
        isLoading={loading}
        error={error}
        isEmpty={!html}
        onRetry={retry}
        style={styles.state}
      >
        <RichText
          text={wrapWithParagraphIfNeeded(html)}
          stylesheet={textStyles}
          addLineBreaks
          paragraphBreak={'\n'}
          style={Styles.marginHorizontal20}
        />
      </LoadedContent>
    </Sheet>
  );
}

/**
 * Shared by p and li, so that list items look the same as running text.
 */
const paragraph = { ...Typography.body315, color: Colors.supportSecondary700 };

const textStyles = StyleSheet.create({
  p: paragraph,
  li: paragraph,
  strong: { fontFamily: FontFamilies.INTER_SEMIBOLD, color: Colors.supportPrimary400 },
  a: { fontFamily: FontFamilies.INTER_BOLD, color: Colors.accentSecondary300 },
});

const styles = StyleSheet.create({
  title: { ...Typography.hero1, ...Styles.centerText, marginBottom: vp(24) },
  state: { height: vp(420) },
});
