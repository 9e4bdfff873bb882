import { AddressScreen } from '@/screens/address/address/AddressScreen';
import { IntroScreen } from '@/screens/address/intro/IntroScreen';
import { MapScreen } from '@/screens/address/map/MapScreen';
import { SaveAddressScreen } from '@/screens/address/saveAddress/SaveAddressScreen';
import { TovuPlusCoreSelectedAnimationScreen } from '@/screens/address/tovuPlusCoreSelectedAnimation/TovuPlusCoreSelectedAnimationScreen';
import { TovuPlusSelectionModal } from '@/screens/address/tovuPlusSelection/TovuPlusSelectionModal';
import { TovuV1NotificationModal } from '@/screens/address/tovuV1Notification/TovuV1NotificationModal';
import { page, sheet } from './routeEntry';

export const addressRoutes = {
  IntroScreen: page(() => IntroScreen),
  MapScreen: page(() => MapScreen),
  AddressScreen: page(() => AddressScreen),
  SaveAddressScreen: page(() => SaveAddressScreen),
  TovuV1NotificationModal: sheet(() => TovuV1NotificationModal),
  TovuPlusSelectionModal: sheet(() => TovuPlusSelectionModal),
  TovuPlusCoreSelectedAnimationScreen: sheet(() => TovuPlusCoreSelectedAnimationScreen),
};
