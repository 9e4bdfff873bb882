import { ScrollView, StyleSheet, View } from 'react-native';
import { useStaticContent } from '@/catalog/useStaticContent';
import { RichText, Spinner, wrapWithParagraphIfNeeded } from '@/ui';
import { Colors, Styles, Typography, WINDOW_HEIGHT, vp } from '@/ui/theme';

interface StaticContentProps {
  code: string;
  isFailureMessagEnabled: boolean;
}

/** The advice that the hub gives after a failed payment. */
export function OrderFailureStaticContent({ code, isFailureMessagEnabled }: StaticContentProps) {
  const skip = !isFailureMessagEnabled;
  const { html, loading } = useStaticContent(code, { fetchPolicy: 'no-cache', skip });
  if (skip) return null;

  return (
    <View style={styles.box}>
      {loading ? (
        <Spinner color={Colors.accentPrimary500} />
      ) : (
        <ScrollView nestedScrollEnabled>
          <RichText
            text={wrapWithParagraphIfNeeded(html)}
            stylesheet={{ p: styles.text, li: styles.text }}
          />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...Styles.width90Percent, maxHeight: WINDOW_HEIGHT / 3.2, marginVertical: vp(5) },
  text: { ...Typography.body315, color: Colors.accentSecondary300 },
});
