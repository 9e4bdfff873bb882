import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import {
  selectActiveCanceledOrderCount,
  selectActiveOrdersCount,
} from '@/orders/active/activeOrdersSelectors';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn, selectUnreadConversationCount } from '@/state/session/sessionSelectors';
import { TabBar } from './TabBar';

export function TabBarContainer(props: BottomTabBarProps) {
  return (
    <TabBar
      {...props}
      isAuthenticated={useAppSelector(selectIsLoggedIn)}
      unreadMessage={useAppSelector(selectUnreadConversationCount)}
      numOfItems={useAppSelector(selectCartTotalQuantityWithGifts)}
      activeOrdersCount={useAppSelector(selectActiveOrdersCount)}
      activeCanceledOrderCount={useAppSelector(selectActiveCanceledOrderCount)}
    />
  );
}
