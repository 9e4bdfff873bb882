import { useIntl } from 'react-intl';
import { useAppSelector } from '../access';
import { useFeatureFlag } from '../flags/featureFlagHooks';
import { DeliveryModes, deliveryModeOf } from '../flags/featureFlags';
import type { RootState } from '../rootState';
import {
  selectCurrentDeliveryMode,
  selectFeatureFlags,
  selectIsDeliveryKnown,
} from '../session/sessionSelectors';
import { selectIsHubOpened, selectIsTovuPlusModeSelected } from './hubSelectors';

const allowsSlots = (mode: string | undefined): boolean =>
  mode === DeliveryModes.INSTANT_OR_SCHEDULED || mode === DeliveryModes.SCHEDULED_ONLY;

export const selectIsSchedulingOffered = (state: RootState): boolean =>
  allowsSlots(selectCurrentDeliveryMode(state));

export const useCoreDeliveryMode = () =>
  useAppSelector((state) => deliveryModeOf(selectFeatureFlags(state), 'deliveryMode'));

export function useIsScheduledDeliveryEnabled(): boolean {
  return allowsSlots(useCoreDeliveryMode());
}

export function useIsScheduledOnlyDeliveryEnabledForCore(): boolean {
  return useCoreDeliveryMode() === DeliveryModes.SCHEDULED_ONLY;
}

export function useAvailableDeliveryModeForCurrentAssortment(): string | undefined {
  return useAppSelector(selectCurrentDeliveryMode);
}

/** For the selected assortment; plus also requires the `tovuPlusV1` flag. */
export function useIsScheduledDeliveryEnabledForCoreOrPlus(): boolean {
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isPlusOffered = useFeatureFlag('tovuPlusV1');
  return useAppSelector(selectIsSchedulingOffered) && (!isPlus || isPlusOffered);
}

interface StoreHourMessage {
  storeHourMessage: string;
  storeHourMessageToastDisabled: boolean;
}

/** The store-hours notice of the home and cart screens; empty when there is none, or not yet. */
export function useStoreHourMessage(): StoreHourMessage {
  const intl = useIntl();
  const isKnown = useAppSelector(selectIsDeliveryKnown);
  const isOpen = useAppSelector(selectIsHubOpened);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isScheduledOnly = useIsScheduledOnlyDeliveryEnabledForCore();
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();

  const hasNoNotice = isOpen ? isPlus || !isScheduledOnly : isPlus && canSchedule;
  if (!isKnown || hasNoNotice) {
    return { storeHourMessage: '', storeHourMessageToastDisabled: false };
  }
  const storeHourMessage =
    isOpen || canSchedule
      ? intl.formatMessage({
          defaultMessage: 'The store is closed at the moment, but you can schedule your order.',
        })
      : intl.formatMessage({
          defaultMessage:
            'We’re currently closed. Please see store hours in the Menu, or click here.',
        });
  return { storeHourMessage, storeHourMessageToastDisabled: isOpen };
}
