import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { getLaunchLink } from '@/platform/navigation/links';
import { useDisableAssortmentModeChange } from '@/screens/address/useDisableAssortmentModeChange';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { useIsScheduledDeliveryEnabled } from '@/state/hub/deliveryModes';
import { AppStorage } from '@/state/storage/storage';
import { type HomeReminder, NOT_DUE, createStartCheck } from './homeReminder';

/** Never due for a customer who came by a link, and is on the way somewhere else. */
async function showScheduledDeliveryNotification(isDue: () => Promise<boolean>): Promise<boolean> {
  if (await getLaunchLink().catch(() => null)) return false;
  return isDue();
}

/** Offers the choice of assortment or, where plus is not offered, announces scheduled delivery. */
export function useDeliveryModeModalReminder(): HomeReminder {
  const navigation = useNavigation();
  const isPlusOffered = useFeatureFlag('tovuPlusV1');
  const canSchedule = useIsScheduledDeliveryEnabled();
  const canSwitch = !useDisableAssortmentModeChange();
  const [show, setShow] = useState(NOT_DUE);
  const [isDue] = useState(() =>
    createStartCheck(
      AppStorage.getNumberOfColdStartsSinceTovuCoreNotification,
      AppStorage.setNumberOfColdStartsSinceTovuCoreNotification,
    ),
  );

  const previousCanSchedule = useRef(canSchedule);
  useEffect(() => {
    const couldSchedule = previousCanSchedule.current;
    previousCanSchedule.current = canSchedule;
    const isSchedulingNew = !isPlusOffered && canSchedule && !couldSchedule;
    setShow(canSwitch || isSchedulingNew ? showScheduledDeliveryNotification(isDue) : NOT_DUE);
  }, [isPlusOffered, canSchedule, canSwitch, isDue]);

  const navigateToModal = () => {
    void AppStorage.setHasTovuPlusModalBeenShown(true);
    if (isPlusOffered) {
      navigation.navigate('TovuPlusSelectionModal', { source: 'autoReminder' });
      return;
    }
    // Unlike the selection sheet, this one does not reset the count itself.
    void AppStorage.setNumberOfColdStartsSinceTovuCoreNotification(1);
    navigation.navigate('TovuV1NotificationModal');
  };

  return { show, navigateToModal };
}
