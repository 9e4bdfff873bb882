import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { SurveyChoice } from '@/catalog/editorials/userSurvey';
import { Touchable, generateTestID } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

interface AnswerListProps {
  answers: SurveyChoice[];
  onPress: (answer: SurveyChoice, index: number) => void;
  isWidget: boolean;
  /** Turning true removes the highlight. */
  hasError?: boolean;
}

export function AnswerList({ answers, onPress, isWidget, hasError = false }: AnswerListProps) {
  const [selectedIndex, setSelectedIndex] = useState<number>();
  const [hadError, setHadError] = useState(hasError);
  if (hasError !== hadError) {
    setHadError(hasError);
    if (hasError) setSelectedIndex(undefined);
  }

  return (
    <View
      role="radiogroup"
      {...generateTestID('progressive-profiling-answer-list')}
      style={styles.list}
    >
      {answers.map((answer, index) => {
        const isSelected = index === selectedIndex;
        return (
          <Touchable
            key={answer.id}
            role="radio"
            aria-checked={isSelected}
            activeOpacity={0.8}
            onPress={() => {
              setSelectedIndex(index);
              onPress(answer, index);
            }}
            style={[
              styles.row,
              { height: vp(isWidget ? 44 : 56) },
              isSelected && styles.selectedRow,
            ]}
          >
            <Text
              testID="progressive-profiling-answer-text"
              adjustsFontSizeToFit
              numberOfLines={1}
              style={[Typography.body2, isSelected && styles.selectedText]}
            >
              {answer.value}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: vp(8) },
  row: {
    justifyContent: 'center',
    paddingHorizontal: vp(16),
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  selectedRow: { backgroundColor: Colors.supportTertiary500 },
  selectedText: { color: Colors.white },
});
