import { type PropsWithChildren, createContext, use, useMemo } from 'react';
import { useHasUnreadNotifications } from './useHasUnreadNotifications';

const BridgeContext = createContext({ hasUnreadNotifications: false });

export function NotificationCenterBridgeProvider({ children }: PropsWithChildren) {
  const hasUnreadNotifications = useHasUnreadNotifications();
  const value = useMemo(() => ({ hasUnreadNotifications }), [hasUnreadNotifications]);
  return <BridgeContext value={value}>{children}</BridgeContext>;
}

export function useNotificationCenterBridgeContext() {
  return use(BridgeContext);
}
