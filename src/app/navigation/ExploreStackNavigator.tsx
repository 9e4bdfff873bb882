import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { ExploreStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { CategoryScreenWrapper } from '@/screens/browse/category/CategoryScreen';
import { ExploreTabScreen } from '@/screens/browse/exploreTab/ExploreTabScreen';

const Stack = createStackNavigator<ExploreStackParamList>();

/** The category list and the screen of one category. */
export function ExploreStackNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions} screenListeners={screenListeners}>
      <Stack.Screen name="ExploreTabScreen" getComponent={() => ExploreTabScreen} />
      <Stack.Screen name="CategoryScreen" getComponent={() => CategoryScreenWrapper} />
    </Stack.Navigator>
  );
}
