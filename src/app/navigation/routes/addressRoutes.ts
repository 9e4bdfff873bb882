import { TovuPlusCoreSelectedAnimationScreen } from '@/screens/address/TovuPlusCoreSelectedAnimationScreen';
import { TovuPlusSelectionModal } from '@/screens/address/TovuPlusSelectionModal';
import { TovuV1NotificationModal } from '@/screens/address/TovuV1NotificationModal';
import { IntroPlaceholder } from '../IntroPlaceholder';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, sheet } from './routeEntry';

export const addressRoutes: RouteEntry[] = [
  page('IntroScreen', IntroPlaceholder),
  page('MapScreen', PlaceholderScreen),
  page('AddressScreen', PlaceholderScreen),
  page('SaveAddressScreen', PlaceholderScreen),
  sheet('TovuV1NotificationModal', TovuV1NotificationModal),
  sheet('TovuPlusSelectionModal', TovuPlusSelectionModal),
  sheet('TovuPlusCoreSelectedAnimationScreen', TovuPlusCoreSelectedAnimationScreen),
];
