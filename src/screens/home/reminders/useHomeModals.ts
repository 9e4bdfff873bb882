import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDeliveryModeModalReminder } from './useDeliveryModeModalReminder';
import { useHomePushNotificationReminder } from './useHomePushNotificationReminder';

const CHECK_DELAY_MS = 750;

/** Opens the first reminder that is due, at most one for each focus of the home tab. */
export function useHomeModals(): void {
  const push = useHomePushNotificationReminder();
  const deliveryMode = useDeliveryModeModalReminder();
  const isFocused = useIsFocused();
  const hasOpenedOne = useRef(false);
  const [usedEvaluations] = useState(() => new WeakSet<Promise<boolean>>());

  const check = useEffectEvent(async (isCancelled: () => boolean) => {
    for (const { show, navigateToModal } of [push, deliveryMode]) {
      const isDue = (await show) && !usedEvaluations.has(show);
      if (isCancelled() || hasOpenedOne.current) return;
      if (!isDue) continue;
      hasOpenedOne.current = true;
      usedEvaluations.add(show);
      navigateToModal();
    }
  });

  useEffect(() => {
    if (!isFocused) {
      hasOpenedOne.current = false;
      return undefined;
    }
    let isCancelled = false;
    const timer = setTimeout(() => void check(() => isCancelled), CHECK_DELAY_MS);
    return () => {
      isCancelled = true;
      clearTimeout(timer);
    };
  }, [isFocused, push.show, deliveryMode.show]);
}
