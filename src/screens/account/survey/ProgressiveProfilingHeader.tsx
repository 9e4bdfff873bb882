import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { BackButton, Icon, IconButton, LiveText, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { accountMessages } from '../messages';
import { ProgressiveProfilingProgressBar } from './ProgressiveProfilingProgressBar';

interface ProgressiveProfilingHeaderProps {
  surveyTitle: string;
  currentQuestion?: string;
  currentQuestionIndex: number;
  numberOfQuestions: number;
  isWidget: boolean;
  isSurveyComplete: boolean;
  onInfoPress: () => void;
  onGoBack?: () => void;
}

export function ProgressiveProfilingHeader({
  surveyTitle,
  currentQuestion,
  currentQuestionIndex,
  numberOfQuestions,
  isWidget,
  isSurveyComplete,
  onInfoPress,
  onGoBack,
}: ProgressiveProfilingHeaderProps) {
  const t = useText();
  const title = (
    <Text role="heading" numberOfLines={2} style={[styles.title, !isWidget && styles.sheetTitle]}>
      {surveyTitle}
    </Text>
  );
  const sheetTitleRow = (
    <View style={Styles.rowCenterItems}>
      <View style={Styles.squareSize40}>
        {currentQuestionIndex > 0 && onGoBack && (
          <BackButton
            onPress={onGoBack}
            iconColor={Colors.white}
            containerStyle={Styles.squareSize40}
          />
        )}
      </View>
      {title}
      <IconButton
        iconName="info"
        iconColor={Colors.white}
        accessibilityLabel={t(accountMessages.whatsThis)}
        hitSlop={10}
        onPress={onInfoPress}
        containerStyles={Styles.squareSize40}
      />
    </View>
  );

  return (
    <View {...generateTestID('progressive-profiling-widget-header')} style={styles.header}>
      <View style={[Styles.flex1, { gap: vp(isWidget ? 6 : 24) }]}>
        {!isSurveyComplete && (isWidget ? title : sheetTitleRow)}
        {!isWidget && (
          <ProgressiveProfilingProgressBar
            currentQuestionIndex={currentQuestionIndex}
            numberOfQuestions={numberOfQuestions}
          />
        )}
        {!isSurveyComplete && (
          <LiveText
            {...generateTestID('progressive-profiling-question-text')}
            adjustsFontSizeToFit
            numberOfLines={2}
            style={[isWidget ? Typography.hero3 : Typography.hero1, styles.question]}
          >
            {currentQuestion}
          </LiveText>
        )}
      </View>
      {isWidget && <Icon name="twinkle-stars" size={vp(36)} color={Colors.accentSecondary600} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...Styles.row, gap: vp(12) },
  title: { ...Typography.label1, color: Colors.white, textTransform: 'uppercase' },
  sheetTitle: { ...Typography.hero316, ...Styles.centerText, flex: 1, color: Colors.white },
  question: { color: Colors.white },
});
