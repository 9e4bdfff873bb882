import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { checkIsBlockedAndDeniedPermissionStatuses } from '@/analytics/engagement/push/pushPermission';
import { useNotificationsStatus } from '@/analytics/engagement/push/useNotificationsStatus';
import type { NotificationsStatus } from '@/platform/push/pushTypes';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { type HomeReminder, NOT_DUE, isDueByCounter } from './homeReminder';

async function handlePushNotificationReminder(status?: NotificationsStatus): Promise<boolean> {
  if (!checkIsBlockedAndDeniedPermissionStatuses(status)) return false;
  try {
    return await isDueByCounter(
      AppStorage.getNumberOfColdStartsSincePushNotificationRequest,
      AppStorage.setNumberOfColdStartsSincePushNotificationRequest,
    );
  } catch (error) {
    LOG.warn('Error in handlePushNotificationReminder:', error);
    return false;
  }
}

/** Asks a customer who has not allowed notifications to do so. */
export function useHomePushNotificationReminder(): HomeReminder {
  const navigation = useNavigation();
  const { status } = useNotificationsStatus();
  const [show, setShow] = useState(NOT_DUE);
  // oxlint-disable-next-line react/set-state-in-effect -- an evaluation writes to storage, so it cannot run in a render
  useEffect(() => setShow(handlePushNotificationReminder(status)), [status]);

  const navigateToModal = () => {
    void AppStorage.setNumberOfColdStartsSincePushNotificationRequest(1);
    navigation.navigate('PushNotificationRequestModal');
  };

  return { show, navigateToModal };
}
