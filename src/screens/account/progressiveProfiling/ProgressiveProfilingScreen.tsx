import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { GeneralButton, Sheet } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { ProgressiveProfilingContainer } from '../survey/ProgressiveProfilingContainer';
import { useCurrentUserSurvey } from '../survey/useCurrentUserSurvey';

/** The survey that a card has loaded, at full height. */
export function ProgressiveProfilingScreen() {
  const t = useText();
  const close = useCloseSheet();
  const { currentUserSurvey: survey, isSurveyComplete, ...state } = useCurrentUserSurvey();

  const label = isSurveyComplete ? t('Done') : t('Finish later');

  return (
    <Sheet
      fullScreen
      hideHeader
      backgroundColor={Colors.accentPrimary500}
      onClose={close}
      footer={
        <GeneralButton label={label} backgroundColor={Colors.supportTertiary500} onPress={close} />
      }
    >
      {survey && (
        <View style={styles.body}>
          <ProgressiveProfilingContainer
            survey={survey}
            selectedQuestionIndex={state.selectedQuestionIndex}
            isSurveyComplete={isSurveyComplete}
            onGoBackPress={state.decrementSelectedQuestionIndex}
            updateCurrentSurveyProgress={state.updateCurrentSurveyProgress}
          />
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ body: { padding: vp(16) } });
