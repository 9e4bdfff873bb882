/*
 * Shows a question as a card header that folds its answer in and out. CollapseView owns the open
 * state and hands it to the header along with the two functions that change it, so nothing is kept
 * here.
 */
import { StyleSheet, Text } from 'react-native';
import { CollapseView, Icon, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export function CollapsibleQandA({ question, answer }: { question: string; answer: string }) {
  // The whole header is the touch target, and the one isExpanded value drives the action, the
  // chevron and aria-expanded, so what is seen and what is announced cannot drift apart.
  return (
    <CollapseView
      style={styles.card}
      renderHeader={(isExpanded, collapse, extend) => (
        <Touchable
          aria-expanded={isExpanded}
          onPress={isExpanded ? collapse : extend}
          style={styles.header}
        >
          <Text style={[Typography.h2, Styles.flex1]}>{question}</Text>
          <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={vp(16)} />
        </Touchable>
      )}
    >
      <Text style={styles.answer}>{answer}</Text>
    </CollapseView>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 'auto',
    marginHorizontal: vp(8),
    marginBottom: vp(8),
    borderWidth: 1,
    borderRadius: vp(16),
    borderColor: Colors.supportSecondary100,
  },
  header: { ...Styles.rowCenterItems, gap: vp(8), padding: vp(16) },
  answer: { ...Typography.subtitle2, paddingHorizontal: vp(16), paddingBottom: vp(16) },
});
