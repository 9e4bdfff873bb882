import type { NavigationProp } from '@react-navigation/native';
import { openCarriedUrl } from '@/navigation/openUrl';
import type { RootStackParamList } from '@/navigation/routes';

/** After the first address: replaces the stack with the tabs, then opens the link that waited. */
export function enterShop(
  navigation: Pick<NavigationProp<RootStackParamList>, 'reset'>,
  initialUrl?: string,
): void {
  navigation.reset({ index: 0, routes: [{ name: 'BottomTabNavigator' }] });
  void openCarriedUrl(initialUrl);
}
