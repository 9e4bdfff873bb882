import type { ReactNode } from 'react';
import { useNotificationService } from '@/analytics/engagement/notificationCenter/NotificationServiceProvider';
import { useNotificationCenterAnalytics } from '@/analytics/engagement/NotificationCenterAnalytics';
import { useText } from '@/i18n/useText';
import { useFeatureConfigWithLanguageCode } from '@/state/flags/featureFlagHooks';
import { Icon, QuickLink } from '@/ui';

export interface NotificationCentralProps {
  notificationUnreadDot: ReactNode;
  navigateToNotificationCentral: () => void;
}

export function useNavigateToNotificationCenterCallback(): () => void {
  const service = useNotificationService();
  const analytics = useNotificationCenterAnalytics();
  return () => {
    analytics.trackNotificationCenterIconClicked();
    service.navigateToNotificationsCenter();
  };
}

export function NotificationCenterSectionContainer({
  notificationCentralProps: { notificationUnreadDot, navigateToNotificationCentral },
}: {
  notificationCentralProps: NotificationCentralProps;
}) {
  const t = useText();
  const { text = '' } = useFeatureConfigWithLanguageCode<{ text?: string }>({
    featureFlag: 'userNotificationCenter',
    fallback: { text: t('Notification Center') },
  });
  return (
    <QuickLink
      testID="notification-center-section-quick-link"
      icon={<Icon name="push-notifications" />}
      text={text}
      notification={notificationUnreadDot}
      onPress={navigateToNotificationCentral}
    />
  );
}
