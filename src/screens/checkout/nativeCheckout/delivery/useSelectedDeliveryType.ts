import { useEffect } from 'react';
import { selectDeliveryType } from '@/checkout/state/checkoutSelectors';
import { useAppSelector } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import {
  useAvailableDeliveryModeForCurrentAssortment,
  useIsScheduledDeliveryEnabledForCoreOrPlus,
} from '@/state/hub/deliveryModes';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { DeliveryType } from '@/state/schemaEnums.generated';

/** The choice to mark: the order's delivery type, as far as the assortment offers it. */
export function useSelectedDeliveryType(): string {
  const orderType = useAppSelector(selectDeliveryType);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const mode = useAvailableDeliveryModeForCurrentAssortment();
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();

  useEffect(() => {
    if (orderType || Object.hasOwn(DeliveryModes, mode ?? '')) return;
    LOG.warn(
      `ScheduledDeliverySection recevied unsupported delivery mode ${mode}, defaulting to instant`,
    );
  }, [orderType, mode]);

  const { Instant, Scheduled } = DeliveryType;
  const type = orderType ?? (mode === DeliveryModes.SCHEDULED_ONLY ? Scheduled : Instant);
  if (type === Instant && isPlus) return Scheduled;
  return type === Scheduled && !canSchedule ? Instant : type;
}
