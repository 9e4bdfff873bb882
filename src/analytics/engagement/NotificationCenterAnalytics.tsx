import { type PropsWithChildren, createContext, use, useMemo } from 'react';
import type { AnalyticsServiceMediator } from '../providers/screenLevel/AnalyticsServiceMediator';
import { useAnalyticsServiceMediator } from '../providers/screenLevel/AnalyticsServiceMediatorProvider';

class NotificationCenterAnalytics {
  private readonly mediator: AnalyticsServiceMediator;

  constructor(mediator: AnalyticsServiceMediator) {
    this.mediator = mediator;
  }

  readonly trackNotificationCenterIconClicked = (): void =>
    this.mediator.trackAnalyticsEvent({ name: 'Notification Center Icon Clicked' });
}

const NotificationCenterAnalyticsContext = createContext<NotificationCenterAnalytics | null>(null);

export function NotificationCenterAnalyticsProvider({ children }: PropsWithChildren) {
  const mediator = useAnalyticsServiceMediator();
  const analytics = useMemo(() => new NotificationCenterAnalytics(mediator), [mediator]);
  return (
    <NotificationCenterAnalyticsContext value={analytics}>
      {children}
    </NotificationCenterAnalyticsContext>
  );
}

export function useNotificationCenterAnalytics(): NotificationCenterAnalytics {
  const analytics = use(NotificationCenterAnalyticsContext);
  if (!analytics) throw new Error('Missing NotificationCenterAnalyticsProvider');
  return analytics;
}
