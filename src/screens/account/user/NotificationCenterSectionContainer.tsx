import { NotificationCenterUnreadDot } from '@/analytics/engagement/notificationCenter/NotificationCenterUnreadDot';
import { useNotificationService } from '@/analytics/engagement/notificationCenter/NotificationServiceProvider';
import { useNotificationCenterAnalytics } from '@/analytics/engagement/NotificationCenterAnalytics';
import { useText } from '@/i18n/useText';
import { useFeatureConfigWithLanguageCode } from '@/state/flags/featureFlagHooks';
import { Icon, QuickLink } from '@/ui';

export function NotificationCenterSectionContainer() {
  const t = useText();
  const service = useNotificationService();
  const analytics = useNotificationCenterAnalytics();
  const { text = '' } = useFeatureConfigWithLanguageCode<{ text?: string }>({
    featureFlag: 'userNotificationCenter',
    fallback: { text: t('Notification Center') },
  });
  const openNotifications = () => {
    analytics.trackNotificationCenterIconClicked();
    service.navigateToNotificationsCenter();
  };
  return (
    <QuickLink
      testID="notification-center-section-quick-link"
      icon={<Icon name="push-notifications" />}
      text={text}
      notification={<NotificationCenterUnreadDot />}
      onPress={openNotifications}
    />
  );
}
