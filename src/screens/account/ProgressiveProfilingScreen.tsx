import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { FlatListModalWrapper } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { SHEET_BUTTON_ROOM, SheetButton } from './SheetButton';
import { ProgressiveProfilingContainer } from './survey/ProgressiveProfilingContainer';
import { useCurrentUserSurvey } from './survey/useCurrentUserSurvey';

/** The survey that a card has loaded, at full height. */
export function ProgressiveProfilingScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const close = useCloseSheet();
  const { currentUserSurvey: survey, isSurveyComplete, ...state } = useCurrentUserSurvey();

  const body = survey && (
    <View key="survey" style={styles.body}>
      <ProgressiveProfilingContainer
        survey={survey}
        selectedQuestionIndex={state.selectedQuestionIndex}
        isSurveyComplete={isSurveyComplete}
        onGoBackPress={state.decrementSelectedQuestionIndex}
        onInfoPress={() =>
          requestAnimationFrame(() => navigate('ProgressiveProfilingInfoScreen', { survey }))
        }
        updateCurrentSurveyProgress={state.updateCurrentSurveyProgress}
      />
    </View>
  );
  const label = isSurveyComplete ? t('Done') : t('Finish later');

  return (
    <FlatListModalWrapper
      fullScreen
      hideHeader
      removeDefaultPadding
      backgroundColor={Colors.accentPrimary500}
      onClose={close}
      data={body ? [body] : []}
      renderFooter={() => (
        <SheetButton label={label} backgroundColor={Colors.supportTertiary500} onPress={close} />
      )}
      renderFooterPadding={SHEET_BUTTON_ROOM}
    />
  );
}

const styles = StyleSheet.create({ body: { padding: vp(16) } });
