import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, ProgressBar } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface ProgressiveProfilingProgressBarProps {
  currentQuestionIndex: number;
  numberOfQuestions: number;
}

/** One segment a question; the fill ends in the middle of the current one. */
export function ProgressiveProfilingProgressBar({
  currentQuestionIndex,
  numberOfQuestions,
}: ProgressiveProfilingProgressBarProps) {
  const t = useText();
  const isCompleted = currentQuestionIndex === numberOfQuestions;
  return (
    <View>
      {isCompleted && <Text style={styles.completed}>{t('Completed!')}</Text>}
      <View style={styles.row}>
        <ProgressBar
          accessibilityLabel={t('Survey progress')}
          progress={(currentQuestionIndex + 0.5) / numberOfQuestions}
          numberOfSegments={numberOfQuestions - 1}
          segmentSpacerColor={Colors.accentPrimary500}
          containerStyle={Styles.flex1}
        />
        <Icon
          name="four-point-star"
          color={isCompleted ? Colors.accentSecondary600 : Colors.accentPrimary300}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  completed: { ...Typography.body1, ...Styles.centerText, color: Colors.white },
  row: { ...Styles.rowCenterItems, gap: vp(6) },
});
