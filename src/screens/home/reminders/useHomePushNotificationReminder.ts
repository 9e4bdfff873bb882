import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { checkIsBlockedAndDeniedPermissionStatuses } from '@/analytics/engagement/push/pushPermission';
import { useNotificationsStatus } from '@/analytics/engagement/push/useNotificationsStatus';
import type { NotificationsStatus } from '@/platform/push/pushTypes';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { type HomeReminder, NOT_DUE, createStartCheck } from './homeReminder';

async function handlePushNotificationReminder(
  isDue: () => Promise<boolean>,
  status?: NotificationsStatus,
): Promise<boolean> {
  if (!checkIsBlockedAndDeniedPermissionStatuses(status)) return false;
  try {
    return await isDue();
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
  const [isDue] = useState(() =>
    createStartCheck(
      AppStorage.getNumberOfColdStartsSincePushNotificationRequest,
      AppStorage.setNumberOfColdStartsSincePushNotificationRequest,
    ),
  );
  // oxlint-disable-next-line react/set-state-in-effect -- an evaluation writes to storage, so it cannot run in a render
  useEffect(() => setShow(handlePushNotificationReminder(isDue, status)), [isDue, status]);

  const navigateToModal = () => {
    void AppStorage.setNumberOfColdStartsSincePushNotificationRequest(1);
    navigation.navigate('PushNotificationRequestModal');
  };

  return { show, navigateToModal };
}
