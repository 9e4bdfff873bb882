import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { StackActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { NotificationCenterBridgeProvider } from '@/analytics/engagement/notificationCenter/NotificationCenterBridge';
import { profileDevice } from '@/checkout/profileDevice';
import { useText } from '@/i18n/useText';
import type { BottomTabParamList } from '@/navigation/routes';
import { screenLayout } from '@/navigation/screenLayout';
import { screenListeners } from '@/navigation/screenListeners';
import { useUnsettledPayment } from '@/navigation/useUnsettledPayment';
import { IS_ANDROID } from '@/platform/constants';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { SearchScreen } from '@/screens/browse/search/SearchScreen';
import { getState, useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { selectUser } from '@/state/user/userSelectors';
import { AuthState } from '@/state/user/userStatuses';
import { Icon, type IconName } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { AuthStackNavigator } from './AuthStackNavigator';
import { ExploreStackNavigator } from './ExploreStackNavigator';
import { HomeStackNavigator } from './HomeStackNavigator';
import { OrdersStackNavigator } from './OrdersStackNavigator';
import { TabBarContainer } from './TabBarContainer';

const Tab = createBottomTabNavigator<BottomTabParamList>();

const ICON_SIZE = vp(25);

const icon =
  (name: IconName) =>
  ({ color }: { color: string }) => <Icon name={name} size={ICON_SIZE} color={color} />;

/** Drawn smaller, because this icon fills more of its box than the others. */
const categoriesIcon = ({ color }: { color: string }) => (
  <View style={styles.categoriesIcon}>
    <Icon name="tabbar-union" size={vp(22)} color={color} />
  </View>
);

const tabBar = (props: BottomTabBarProps) => <TabBarContainer {...props} />;

/** The main tabs; all other screens open above them. */
export function BottomTabNavigator() {
  useUnsettledPayment();
  return (
    <NotificationCenterBridgeProvider>
      <Tabs />
    </NotificationCenterBridgeProvider>
  );
}

function Tabs() {
  const t = useText();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  return (
    <Tab.Navigator
      tabBar={tabBar}
      screenLayout={screenLayout}
      backBehavior="history"
      // The bar is drawn at the bottom; "top" has the Tab key reach it before the screen's lists.
      screenOptions={{ headerShown: false, lazy: IS_ANDROID, tabBarPosition: 'top' }}
      screenListeners={({ navigation, route }) => ({
        focus: () => profileDevice(false),
        // Pressing the focused tab pops its stack to the first screen.
        tabPress: () => {
          const stack = navigation.getState().routes.find(({ key }) => key === route.key)?.state;
          if (navigation.isFocused() && stack?.index) {
            navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
          }
        },
      })}
    >
      <Tab.Screen
        name="HomeStack"
        component={HomeStackNavigator}
        options={{
          // Home polls the active orders, which the Orders tab needs when a link opens it first.
          lazy: false,
          tabBarLabel: t('Home'),
          tabBarIcon: icon(isPlus ? 'super-tovu' : 'tabbar-homestack'),
        }}
      />
      <Tab.Screen
        name="Explore"
        getComponent={() => ExploreStackNavigator}
        options={{
          tabBarLabel: t('Categories'),
          tabBarIcon: categoriesIcon,
        }}
      />
      <Tab.Screen
        name="SearchScreen"
        component={SearchScreen}
        options={{
          lazy: false,
          tabBarLabel: t('Search'),
          tabBarIcon: icon('tabbar-explore'),
        }}
        listeners={({ navigation }) => ({
          ...screenListeners(),
          tabPress: (event) => {
            event.preventDefault();
            navigation.navigate('SearchScreen', { backButtonIsVisible: false });
          },
        })}
      />
      <Tab.Screen
        name="OrdersStack"
        getComponent={() => OrdersStackNavigator}
        options={{
          tabBarLabel: t('Orders'),
          tabBarIcon: icon('tabbar-orders'),
        }}
      />
      <Tab.Screen
        name="User"
        getComponent={() => AuthStackNavigator}
        options={{
          tabBarLabel: t('Menu'),
          tabBarIcon: icon('tabbar-user'),
        }}
        listeners={{
          tabPress: (event) => {
            if (selectUser(getState()).authStatus !== AuthState.CompleteProfile) return;
            event.preventDefault();
            navigationRef.navigate('CreateUserScreen');
          },
        }}
      />
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({
  categoriesIcon: {
    ...Styles.centerContent,
    width: ICON_SIZE,
    height: ICON_SIZE,
    paddingTop: 1,
  },
});
