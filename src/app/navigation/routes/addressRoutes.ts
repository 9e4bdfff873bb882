import { IntroPlaceholder } from '../IntroPlaceholder';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, sheet } from './routeEntry';

export const addressRoutes: RouteEntry[] = [
  page('IntroScreen', IntroPlaceholder),
  page('MapScreen', PlaceholderScreen),
  page('AddressScreen', PlaceholderScreen),
  page('SaveAddressScreen', PlaceholderScreen),
  sheet('TovuV1NotificationModal', PlaceholderScreen),
  sheet('TovuPlusSelectionModal', PlaceholderScreen),
  sheet('TovuPlusCoreSelectedAnimationScreen', PlaceholderScreen),
];
