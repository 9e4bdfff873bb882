import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { updateCurrentAssortmentSwitching } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { setShowSuperTovuTooltip } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { Sheet } from '@/ui';
import { Typography, vp } from '@/ui/theme';
import { AssortmentCards } from './AssortmentCards';

/** Lets the customer choose between the core and the plus assortment. */
export function TovuPlusSelectionModal() {
  const t = useText();
  const navigation = useNavigation();
  const params = useRouteParams<'TovuPlusSelectionModal'>();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isTooltipEnabled = useFeatureFlag('enableTooltipSuperTovu');
  useOnFocus(() => AnalyticsService.trackAssortmentBottomSheetViewed());

  const rememberSheetWasSeen = () => {
    void AppStorage.setHasTovuPlusModalBeenShown(true);
    void AppStorage.setNumberOfColdStartsSinceTovuCoreNotification(1);
    if (params.source === 'autoReminder' && isTooltipEnabled) {
      dispatch(setShowSuperTovuTooltip(true));
    }
  };
  const choose = (isTovuPlusModeSelected: boolean) => {
    AnalyticsService.trackAssortmentTypeClicked(
      isTovuPlusModeSelected ? AssortmentType.Plus : AssortmentType.Core,
    );
    navigation.navigate('TovuPlusCoreSelectedAnimationScreen', { isTovuPlusModeSelected });
    if (isTovuPlusModeSelected !== isPlus) dispatch(updateCurrentAssortmentSwitching(true));
    rememberSheetWasSeen();
  };
  const close = () => {
    closeSheet();
    rememberSheetWasSeen();
  };

  return (
    <Sheet fullScreen title={t('Select an option')} onClose={close}>
      <Text style={[Typography.body3, styles.question]}>
        {t('What do you need now? You can change this later.')}
      </Text>
      <AssortmentCards onChoose={choose} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  question: { margin: vp(24), marginTop: vp(8), marginBottom: vp(20), textAlign: 'center' },
});
