import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useRequest } from '@/state/useRequest';
import { isDialogShown, useIsDialogShown } from '@/ui';
import type { HomeReminder } from './homeReminder';
import { useDeliveryModeModalReminder } from './useDeliveryModeModalReminder';
import { useHomePushNotificationReminder } from './useHomePushNotificationReminder';

const CHECK_DELAY_MS = 750;

async function findDue(reminders: HomeReminder[]): Promise<HomeReminder | undefined> {
  const isDue = await Promise.all(reminders.map(({ show }) => show));
  return reminders.find((_reminder, index) => isDue[index]);
}

/**
 * Opens the first reminder that is due, at most one for each focus of the home tab, and never while
 * home asks something else.
 */
export function useHomeModals(): void {
  const push = useHomePushNotificationReminder();
  const deliveryMode = useDeliveryModeModalReminder();
  const isFocused = useIsFocused();
  const isFree = !useIsDialogShown() && isFocused;
  const [usedEvaluations] = useState(() => new WeakSet<Promise<boolean>>());

  const [openFirstDue] = useRequest(findDue, {
    latestWins: true,
    onDone: (reminder) => {
      if (!reminder || isDialogShown()) return;
      usedEvaluations.add(reminder.show);
      reminder.navigateToModal();
    },
  });
  const check = useEffectEvent(() =>
    openFirstDue([push, deliveryMode].filter(({ show }) => !usedEvaluations.has(show))),
  );

  useEffect(() => {
    if (!isFree) return undefined;
    const timer = setTimeout(() => check(), CHECK_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isFree, push.show, deliveryMode.show]);
}
