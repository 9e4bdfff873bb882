import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useNotificationCenterBridgeContext } from '@/analytics/engagement/notificationCenter/NotificationCenterBridge';
import { selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import { openRatingFlow } from '@/navigation/orderRatingRoute';
import {
  selectActiveCanceledOrderCount,
  selectActiveOrdersCount,
} from '@/orders/active/activeOrdersSelectors';
import { useOrderRatingController } from '@/screens/orders/ratingFlow/useOrderRatingController';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn, selectUnreadConversationCount } from '@/state/session/sessionSelectors';
import { TabBar } from './TabBar';

export function TabBarContainer(props: BottomTabBarProps) {
  const { hasUnreadNotifications } = useNotificationCenterBridgeContext();
  useOrderRatingController(openRatingFlow);
  return (
    <TabBar
      {...props}
      isAuthenticated={useAppSelector(selectIsLoggedIn)}
      unreadMessage={useAppSelector(selectUnreadConversationCount)}
      hasUnreadNotification={hasUnreadNotifications}
      numOfItems={useAppSelector(selectCartTotalQuantityWithGifts)}
      activeOrdersCount={useAppSelector(selectActiveOrdersCount)}
      activeCanceledOrderCount={useAppSelector(selectActiveCanceledOrderCount)}
    />
  );
}
