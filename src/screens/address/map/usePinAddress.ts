import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useAskOnNewNetwork } from '@/api/client/useAskOnNewNetwork';
import { findHubAt } from '@/api/services/hub';
import { useText } from '@/i18n/useText';
import { useStableCallback } from '@/lib/useStableCallback';
import { getState } from '@/state/access';
import { selectCurrentAssortment, selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { useRequest } from '@/state/useRequest';
import { mapLocationOf } from '../defaultRegion';
import { findNamedPlace } from '../places/findNamedPlace';
import {
  getAddressFromGoogle,
  getAutoCompleteSuggestions,
  resolveSuggestion,
} from '../places/placeLookups';
import { acceptAddress } from './acceptAddress';
import { trackPinLookup } from './mapTracking';
import {
  type MapParams,
  type PinEvent,
  type PinLookup,
  canConfirm,
  fieldTextOf,
  isWaitingForPosition,
  reducePin,
  startPin,
} from './pinState';

export type PinAddress = ReturnType<typeof usePinAddress>;

export function useOutOfDeliveryAreaMessage(): string {
  const t = useText();
  return t('Please try a different address!');
}

async function findPlace(placeId: string, text: string): Promise<PinEvent> {
  const address = await resolveSuggestion(placeId, text);
  if (!address) throw new Error('The place has no position');
  return { type: 'placeFound', placeId, address };
}

async function lookUp(lookup: PinLookup): Promise<PinEvent> {
  if (lookup.find === 'place') return findPlace(lookup.placeId, lookup.text);
  if (lookup.find === 'text') {
    const { text, near } = lookup;
    const places = await getAutoCompleteSuggestions(text, near?.latitude, near?.longitude);
    if (!places) throw new Error('The search has failed');
    const named = findNamedPlace(text, places);
    return named ? findPlace(named.placeID, named.fullText) : { type: 'nothingFound' };
  }
  const { latitude: lat, longitude: lng } = lookup.point;
  if (lookup.find === 'address') {
    return {
      type: 'addressFound',
      address: { ...(await getAddressFromGoogle(lat, lng)), lat, lng },
    };
  }
  const { hubByCoordinates: hub } = await findHubAt(
    lookup.point,
    selectCurrentAssortment(getState()),
  );
  return { type: 'hubFound', point: lookup.point, hub };
}

/** The pin's position, and the hub and address that were found for it. */
export function usePinAddress(params: MapParams, onLookupError: () => void) {
  const outOfAreaText = useOutOfDeliveryAreaMessage();
  const [pin, setPin] = useState(() =>
    startPin(params, mapLocationOf(selectDeliveryAddress(getState()))),
  );
  // A ref as well as state: several events can arrive before the next render.
  const latest = useRef(pin);

  const [request] = useRequest(lookUp, {
    latestWins: true,
    onDone: (event) => {
      if (event.type === 'hubFound') trackPinLookup(event.point, Boolean(event.hub?.id));
      report(event);
    },
    onError: () => {
      report({ type: 'lookupFailed' });
      onLookupError();
    },
  });
  const report = useStableCallback((event: PinEvent) => {
    const { lookup: lookupBefore } = latest.current;
    latest.current = reducePin(latest.current, event);
    setPin(latest.current);
    const { lookup } = latest.current;
    if (lookup && lookup !== lookupBefore) request(lookup);
  });

  useAskOnNewNetwork(pin.button === 'failed', () => report({ type: 'retried' }));

  useFocusEffect(
    useCallback(() => {
      report({ type: 'focused', params });
      return () => report({ type: 'blurred' });
    }, [report, params]),
  );

  const { googleAddress, hub } = pin;
  const text = fieldTextOf(pin);
  const allowIncompleteAddress = Boolean(hub?.hubConfiguration?.allowIncompleteAddress);
  const acceptedAddress = googleAddress && acceptAddress(googleAddress, allowIncompleteAddress);
  return {
    ...pin,
    report,
    inputValue: text ?? outOfAreaText,
    isOutOfAreaTextShown: text === undefined,
    canConfirm: canConfirm(pin),
    isWaitingForPosition: isWaitingForPosition(pin),
    isFirstRender: !googleAddress && hub !== null,
    acceptedAddress,
    // Said of a refused address: a street name alone would do.
    isInvalidNotCompleteAddress: allowIncompleteAddress,
  };
}
