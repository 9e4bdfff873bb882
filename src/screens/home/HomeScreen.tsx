import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import type { HomeRouteName } from '@/navigation/routes';
import { useDefferedCampaignLink } from '@/navigation/useDefferedCampaignLink';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useActiveOrders } from '@/orders/active/useActiveOrders';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { ProgressiveProfilingErrorToast } from '@/screens/account';
import type { WidgetsListHandle } from '@/screens/widgets';
import { AfterInteractions, Screen } from '@/ui';
import { Colors } from '@/ui/theme';
import { backAlert } from './backAlert';
import { HomeContentContainer } from './content/HomeContentContainer';
import { HeaderSpace, LocationContainer } from './header/LocationContainer';
import { LocationMatchingAddressToast } from './header/LocationMatchingAddressToast';
import { CampaignLinkNotice } from './notices/CampaignLinkNotice';
import { MobileVerificationStatusHandler } from './notices/MobileVerificationStatusHandler';
import { useInAppMessages } from './useInAppMessages';
import { useOrderRatingOpener } from './useOrderRatingOpener';

export function HomeScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<HomeRouteName>();
  const t = useText();
  const { top } = useSafeAreaInsets();
  const feed = useRef<WidgetsListHandle>(null);

  useScrollToTop(feed);
  useInAppMessages();
  const [linkFailure, forgetLinkFailure] = useDefferedCampaignLink(params.initialUrl, navigation);
  useScreenFocusedAndroidBackPress(() => backAlert(t('Close app?'), t('Cancel')));

  return (
    <Screen testID="home-screen" style={{ paddingTop: top }}>
      <OrderEffects />
      <AfterInteractions placeholder={<HeaderSpace />}>
        <LocationContainer />
        <LocationMatchingAddressToast />
      </AfterInteractions>
      <ProgressiveProfilingErrorToast />
      <CampaignLinkNotice failure={linkFailure} onClose={forgetLinkFailure} />
      <HomeContentContainer ref={feed} topBackgroundColor={Colors.backgroundPrimary200} />
      <AfterInteractions>
        <MobileVerificationStatusHandler
          isAfterSignIn={params.isAfterSignIn}
          popUpMobileVerifiedInfo={params.popUpMobileVerifiedInfo}
        />
      </AfterInteractions>
    </Screen>
  );
}

/** A component of its own, so that a poll does not render the screen again. */
function OrderEffects() {
  useActiveOrders();
  useOrderRatingOpener();
  return null;
}
