import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import {
  ANDROID_TABBAR_OFFSET,
  IOS_TABBAR_BOTTOM_OFFSET,
  TABBAR_HEIGHT,
} from '@/navigation/tabBarLayout';
import { IS_ANDROID, MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { CartButton, generateTestID } from '@/ui';
import { Colors, Styles } from '@/ui/theme';
import { NewsDot, OrdersBadge } from './TabBadges';
import { TabbarItem, type TabbarItemProps } from './TabbarItem';

interface TabBarProps extends BottomTabBarProps {
  isAuthenticated: boolean;
  /** The number of unread support conversations. */
  unreadMessage: number;
  hasUnreadNotification?: boolean;
  /** Units in the cart, including gifts. */
  numOfItems: number;
  activeOrdersCount: number;
  activeCanceledOrderCount: number;
}

/** The floating bar with the tabs and the cart button. */
export function TabBar({
  state,
  descriptors,
  navigation,
  insets,
  isAuthenticated,
  unreadMessage,
  hasUnreadNotification = false,
  numOfItems,
  activeOrdersCount,
  activeCanceledOrderCount,
}: TabBarProps) {
  const t = useText();
  const intl = useIntl();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const accent = isPlus ? Colors.brandSecondary200 : Colors.accentSecondary600;
  const isCartEmpty = numOfItems < 1;
  const routes = state.routes.filter(({ name }) => isAuthenticated || name !== 'OrdersStack');
  const focusedKey = state.routes[state.index]?.key;
  const areAllCancelled = activeCanceledOrderCount >= activeOrdersCount;

  const badges: Partial<Record<string, Pick<TabbarItemProps, 'badge' | 'badgeLabel'>>> = {
    ...((unreadMessage > 0 || hasUnreadNotification) && {
      User: {
        badge: <NewsDot color={accent} />,
        badgeLabel: t('new messages'),
      },
    }),
    ...(activeOrdersCount > 0 && {
      OrdersStack: {
        badge: (
          <OrdersBadge
            count={activeOrdersCount}
            areAllCancelled={areAllCancelled}
            accent={areAllCancelled && !isPlus ? Colors.systemError300 : accent}
            right={isCartEmpty ? 12 : 13}
          />
        ),
        badgeLabel: areAllCancelled
          ? t('cancelled')
          : t('{count} recent', { count: activeOrdersCount }),
      },
    }),
  };

  return (
    <View
      {...generateTestID('nav-tab-bar')}
      style={[
        styles.bar,
        isAuthenticated ? styles.wide : styles.narrow,
        { bottom: IS_ANDROID ? ANDROID_TABBAR_OFFSET + insets.bottom : IOS_TABBAR_BOTTOM_OFFSET },
      ]}
    >
      <View role="tablist" style={[Styles.row, { flex: routes.length }]}>
        {routes.map((route) => (
          <TabbarItem
            key={route.key}
            route={route}
            options={descriptors[route.key]?.options ?? {}}
            navigation={navigation}
            isFocused={route.key === focusedKey}
            color={route.key === focusedKey ? accent : Colors.backgroundPrimary50}
            {...badges[route.name]}
          />
        ))}
      </View>
      <View
        {...generateTestID('nav-tab-bar-item-CartScreen')}
        style={[styles.cart, !isCartEmpty && { backgroundColor: accent }]}
      >
        <CartButton
          quantity={intl.formatNumber(numOfItems)}
          activeOpacity={0.5}
          buttonStyle={styles.cartButton}
          onPress={() => {
            AnalyticsService.trackCartIconClicked();
            navigation.navigate('CartScreen');
          }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    flexDirection: 'row',
    height: TABBAR_HEIGHT,
    borderRadius: MEDIUM_BORDER_RADIUS,
    backgroundColor: Colors.accentSecondary300,
    // The ring sets the bar off from cards of the same blue that scroll below it.
    boxShadow: `0px 0px 0px 1px ${Colors.backgroundPrimary50}, 0px 10px 7px rgba(159, 163, 173, 0.25)`,
  },
  wide: { left: '2%', width: '96%' },
  narrow: { left: '10%', width: '80%' },
  cart: {
    flex: 1,
    alignItems: 'center',
    marginRight: -1,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    borderBottomRightRadius: MEDIUM_BORDER_RADIUS,
  },
  // `paddingBottom` aligns the label with the tabs' labels, which sit above an indicator.
  cartButton: { borderRadius: MEDIUM_BORDER_RADIUS, shadowOpacity: 0, paddingBottom: 1 },
});
