import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import type { UserSurvey } from '@/catalog/editorials/userSurvey';
import { useText } from '@/i18n/useText';
import { Icon, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { accountMessages } from '../messages';
import { AnswerList } from './AnswerList';
import { ProgressiveProfilingCompleteView } from './ProgressiveProfilingCompleteView';
import { ProgressiveProfilingHeader } from './ProgressiveProfilingHeader';

interface ProgressiveProfilingContainerProps {
  survey: UserSurvey;
  selectedQuestionIndex: number;
  /** The card's form, as against that of the full-height sheet. */
  isWidget?: boolean;
  isSurveyComplete: boolean;
  hasError?: boolean;
  onGoBackPress?: () => void;
  updateCurrentSurveyProgress: (answerId: string, questionId: string) => void;
}

export function ProgressiveProfilingContainer({
  survey,
  selectedQuestionIndex,
  isWidget = false,
  isSurveyComplete,
  hasError,
  onGoBackPress,
  updateCurrentSurveyProgress,
}: ProgressiveProfilingContainerProps) {
  const t = useText();
  const { navigate } = useNavigation();
  const question = survey.questions[selectedQuestionIndex];
  const showInfo = () => navigate('ProgressiveProfilingInfoScreen', { survey });

  return (
    <View style={{ gap: vp(isWidget ? 14 : 28) }}>
      <ProgressiveProfilingHeader
        surveyTitle={survey.name ?? t(accountMessages.surveyTitle)}
        currentQuestion={question?.name}
        currentQuestionIndex={selectedQuestionIndex}
        numberOfQuestions={survey.questions.length}
        isWidget={isWidget}
        isSurveyComplete={isSurveyComplete}
        onInfoPress={showInfo}
        onGoBack={onGoBackPress}
      />
      {isSurveyComplete && <ProgressiveProfilingCompleteView isWidget={isWidget} />}
      {!isSurveyComplete && question && (
        <AnswerList
          key={selectedQuestionIndex}
          answers={question.answers}
          isWidget={isWidget}
          hasError={hasError}
          onPress={({ id }) => updateCurrentSurveyProgress(id, question.id)}
        />
      )}
      {isWidget && (
        <Touchable
          testID="progressive-profiling-info-button"
          touchArea={12}
          onPress={showInfo}
          style={styles.info}
        >
          <Text style={styles.infoText}>{t(accountMessages.whatsThis)}</Text>
          <Icon name="info" size={vp(18)} color={Colors.white} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  info: { ...Styles.rowCenterItems, alignSelf: 'flex-end', gap: vp(4) },
  infoText: { ...Typography.label2, color: Colors.white },
});
