import { useIntl } from 'react-intl';
import { useAppSelector } from '../access';
import { DeliveryModes } from '../enums/enumerations';
import { useFeatureFlag } from '../flags/featureFlagHooks';
import { deliveryModeOf } from '../flags/featureFlags';
import { selectCurrentDeliveryMode, selectFeatureFlags } from '../session/sessionSelectors';
import { selectHubEta, selectIsHubOpened, selectIsTovuPlusModeSelected } from './hubSelectors';

const allowsSlots = (mode: string | undefined): boolean =>
  mode === DeliveryModes.INSTANT_OR_SCHEDULED || mode === DeliveryModes.SCHEDULED_ONLY;

const useCoreMode = () =>
  useAppSelector((state) => deliveryModeOf(selectFeatureFlags(state), 'deliveryMode'));

export function useIsScheduledDeliveryEnabled(): boolean {
  return allowsSlots(useCoreMode());
}

export function useIsScheduledOnlyDeliveryEnabledForCore(): boolean {
  return useCoreMode() === DeliveryModes.SCHEDULED_ONLY;
}

export function useAvailableDeliveryModeForCurrentAssortment(): string | undefined {
  return useAppSelector(selectCurrentDeliveryMode);
}

/** For the selected assortment; the plus one must also be on offer. */
export function useIsScheduledDeliveryEnabledForCoreOrPlus(): boolean {
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isPlusOffered = useFeatureFlag('tovuPlusV1');
  const mode = useAvailableDeliveryModeForCurrentAssortment();
  return allowsSlots(mode) && (!isPlus || isPlusOffered);
}

interface StoreHourMessage {
  storeHourMessage: string;
  storeHourMessageToastDisabled: boolean;
}

/** What the home and cart screens say about the store's hours; an empty text when nothing. */
export function useStoreHourMessage(): StoreHourMessage {
  const intl = useIntl();
  const isHubKnown = useAppSelector((state) => Boolean(selectHubEta(state)));
  const isOpen = useAppSelector(selectIsHubOpened);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isScheduledOnly = useIsScheduledOnlyDeliveryEnabledForCore();
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();

  const isQuiet = isOpen ? isPlus || !isScheduledOnly : isPlus && canSchedule;
  if (!isHubKnown || isQuiet) {
    return { storeHourMessage: '', storeHourMessageToastDisabled: false };
  }
  const storeHourMessage =
    isOpen || canSchedule
      ? intl.formatMessage({
          id: '4aAX/O',
          defaultMessage: 'The store is closed at the moment, but you can schedule your order.',
        })
      : intl.formatMessage({
          id: 'GIlkyl',
          defaultMessage:
            'We’re currently closed. Please see store hours in your profile, or click here.',
        });
  return { storeHourMessage, storeHourMessageToastDisabled: isOpen };
}
