import { AddressScreen } from '@/screens/address/address/AddressScreen';
import { IntroScreen } from '@/screens/address/intro/IntroScreen';
import { MapScreen } from '@/screens/address/map/MapScreen';
import { SaveAddressScreen } from '@/screens/address/saveAddress/SaveAddressScreen';
import { TovuPlusCoreSelectedAnimationScreen } from '@/screens/address/tovuPlusCoreSelectedAnimation/TovuPlusCoreSelectedAnimationScreen';
import { TovuPlusSelectionModal } from '@/screens/address/tovuPlusSelection/TovuPlusSelectionModal';
import { TovuV1NotificationModal } from '@/screens/address/tovuV1Notification/TovuV1NotificationModal';
import { type RouteEntry, page, sheet } from './routeEntry';

export const addressRoutes: RouteEntry[] = [
  page('IntroScreen', IntroScreen),
  page('MapScreen', MapScreen),
  page('AddressScreen', AddressScreen),
  page('SaveAddressScreen', SaveAddressScreen),
  sheet('TovuV1NotificationModal', TovuV1NotificationModal),
  sheet('TovuPlusSelectionModal', TovuPlusSelectionModal),
  sheet('TovuPlusCoreSelectedAnimationScreen', TovuPlusCoreSelectedAnimationScreen),
];
