import { getState } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { selectCurrentDeliveryMode } from '@/state/session/sessionSelectors';

/** The delivery mode of the selected assortment, as analytics report it. */
export const getDeliveryType = (): string =>
  selectCurrentDeliveryMode(getState()) || DeliveryModes.INSTANT;
