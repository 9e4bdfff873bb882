import { AddressScreen } from '@/screens/address/AddressScreen';
import { IntroScreen } from '@/screens/address/IntroScreen';
import { MapScreen } from '@/screens/address/MapScreen';
import { SaveAddressScreen } from '@/screens/address/SaveAddressScreen';
import { TovuPlusCoreSelectedAnimationScreen } from '@/screens/address/TovuPlusCoreSelectedAnimationScreen';
import { TovuPlusSelectionModal } from '@/screens/address/TovuPlusSelectionModal';
import { TovuV1NotificationModal } from '@/screens/address/TovuV1NotificationModal';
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
