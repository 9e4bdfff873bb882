import { useEffect } from 'react';
import { selectIsDeliveryTimeLost } from '@/checkout/confirmation/validateCheckout';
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

/**
 * The choice to mark: the order's delivery type, as far as the assortment offers it. None while the
 * order lacks the time that the customer has chosen.
 */
export function useSelectedDeliveryType(): string | undefined {
  const isTimeLost = useAppSelector(selectIsDeliveryTimeLost);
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

  if (isTimeLost) return undefined;
  const { Instant, Scheduled } = DeliveryType;
  const type = orderType ?? (mode === DeliveryModes.SCHEDULED_ONLY ? Scheduled : Instant);
  if (type === Instant && isPlus) return Scheduled;
  return type === Scheduled && !canSchedule ? Instant : type;
}
