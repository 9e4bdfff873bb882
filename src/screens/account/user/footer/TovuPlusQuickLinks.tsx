import { useNavigation } from '@react-navigation/native';
import { Text } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { openLinkInAppBrowser } from '@/navigation/openUrl';
import { buildSettings } from '@/platform/buildSettings';
import { useDisableAssortmentModeChange } from '@/screens/address/useDisableAssortmentModeChange';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { Icon, QuickLink } from '@/ui';
import { menuStyles } from '../../menuStyles';

export function TovuPlusQuickLinks() {
  const t = useText();
  const { navigate } = useNavigation();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isSwitchDisabled = useDisableAssortmentModeChange();

  const texts = isPlus
    ? {
        heading: t('Viewing: SuperTovu'),
        learnMore: t('Learn more'),
        switchTo: t('Switch to Tovu'),
      }
    : {
        heading: t('Viewing: Tovu'),
        learnMore: t('Learn more about SuperTovu'),
        switchTo: t('Switch to SuperTovu'),
      };
  const learnMore = () => {
    AnalyticsService.trackLearnMorePlusClicked();
    void openLinkInAppBrowser(buildSettings.PLUS_LEARN_MORE_URL);
  };
  const chooseAssortment = () => {
    AnalyticsService.trackAssortmentBottomSheetClicked();
    navigate('TovuPlusSelectionModal');
  };

  return (
    <>
      <Text role="heading" style={menuStyles.heading}>
        {texts.heading}
      </Text>
      <QuickLink text={texts.learnMore} icon={<Icon name="info" />} onPress={learnMore} />
      <QuickLink
        text={texts.switchTo}
        icon={<Icon name="swap-horizontal" />}
        disabled={isSwitchDisabled}
        onPress={chooseAssortment}
      />
    </>
  );
}
