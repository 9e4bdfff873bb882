import { braze } from '@/platform/services/braze';
import type { ContentCard } from '@/platform/services/brazeTypes';
import type { Subscription } from '@/platform/services/emitter';

export interface NotificationService {
  hasUnreadNotifications: () => Promise<boolean>;
  addHasUnreadNotificationsListener: (listener: (hasUnread: boolean) => void) => Subscription;
  /** The result reaches the listeners. */
  refreshHasUnreadNotifications: () => void;
  navigateToNotificationsCenter: () => void;
}

const isUnread = (cards?: ContentCard[] | null) => cards?.some(({ viewed }) => !viewed) ?? false;

/** The notification centre as Braze's content cards, shown on the SDK's own screen. */
export class BrazeNotificationService implements NotificationService {
  async hasUnreadNotifications(): Promise<boolean> {
    braze.requestContentCardsRefresh();
    return isUnread(await braze.getCachedContentCards());
  }

  addHasUnreadNotificationsListener(listener: (hasUnread: boolean) => void): Subscription {
    return braze.onContentCardsUpdated((cards) => listener(isUnread(cards)));
  }

  refreshHasUnreadNotifications(): void {
    braze.requestContentCardsRefresh();
  }

  navigateToNotificationsCenter(): void {
    braze.launchContentCards();
  }
}
