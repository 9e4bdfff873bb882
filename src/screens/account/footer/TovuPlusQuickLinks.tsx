import { useNavigation } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { openLinkInAppBrowser } from '@/navigation/openUrl';
import { buildSettings } from '@/platform/buildSettings';
import { useDisableAssortmentModeChange } from '@/screens/address/assortment/useDisableAssortmentModeChange';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { Icon, QuickLink } from '@/ui';
import { menuStyles } from '../menuStyles';

export function TovuPlusQuickLinks() {
  const { formatMessage } = useIntl();
  const { navigate } = useNavigation();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isSwitchDisabled = useDisableAssortmentModeChange();

  const texts = isPlus
    ? {
        heading: formatMessage({ id: '3Y1tdc', defaultMessage: 'Viewing: SuperTovu' }),
        learnMore: formatMessage({ id: 'JhXHwj', defaultMessage: 'Learn more' }),
        switchTo: formatMessage({ id: 'lqTO3b', defaultMessage: 'Switch to Tovu' }),
      }
    : {
        heading: formatMessage({ id: 'prwL87', defaultMessage: 'Viewing: Tovu' }),
        learnMore: formatMessage({ id: 'fVM1xA', defaultMessage: 'Learn more about SuperTovu' }),
        switchTo: formatMessage({ id: 'zC+F6f', defaultMessage: 'Switch to SuperTovu' }),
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
