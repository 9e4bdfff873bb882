import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { useStaticContent } from '@/catalog/useStaticContent';
import { FlatListModalWrapper, RichText, Spinner, wrapWithParagraphIfNeeded } from '@/ui';
import { Colors, FontFamilies, Styles, Typography, vp } from '@/ui/theme';

interface StaticContentContainerProps {
  title: string;
  code: string;
  onClose: () => void;
  titleProps?: TextProps;
}

/** A full-height sheet with one of the server's texts. */
export function StaticContentContainer({
  title,
  code,
  onClose,
  titleProps,
}: StaticContentContainerProps) {
  const { html, error } = useStaticContent(code, { fetchPolicy: 'no-cache' });
  const content = (
    <RichText
      key={code}
      text={wrapWithParagraphIfNeeded(html)}
      stylesheet={textStyles}
      addLineBreaks
      paragraphBreak={'\n'}
      style={Styles.marginHorizontal20}
    />
  );

  return (
    <FlatListModalWrapper
      fullScreen
      removeDefaultPadding
      headerTitle={title}
      onClose={onClose}
      data={html ? [content] : []}
      ListHeaderComponent={
        <Text role="heading" {...titleProps} style={styles.title}>
          {title}
        </Text>
      }
      ListEmptyComponent={
        <View style={styles.empty}>
          {error ? (
            <Text style={Typography.body3}>Error</Text>
          ) : (
            <Spinner size="large" color={Colors.accentPrimary500} />
          )}
        </View>
      }
    />
  );
}

const paragraph = { ...Typography.body315, color: Colors.supportSecondary700 };

const textStyles = StyleSheet.create({
  p: paragraph,
  li: paragraph,
  strong: { fontFamily: FontFamilies.INTER_SEMIBOLD, color: Colors.supportPrimary400 },
  a: { fontFamily: FontFamilies.INTER_BOLD, color: Colors.accentSecondary300 },
});

const styles = StyleSheet.create({
  title: { ...Typography.hero1, ...Styles.centerText, marginBottom: vp(24) },
  empty: { ...Styles.centerContent, height: vp(420) },
});
