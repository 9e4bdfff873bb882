import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useHubDataByCoordinatesFromHubConfigLazyQuery } from '@/api/operations.generated';
import type { HubData } from '@/session/addressConversions';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

interface HubCallbacks {
  onCompleted: (hubData: HubData) => void;
  onError?: () => void;
}

/**
 * Requests the hub data for an address. Only the latest request calls back, once, and only while the
 * customer is still on the screen.
 */
export function useHubOfAddress() {
  const navigation = useNavigation();
  const pending = useRef<HubCallbacks>(undefined);
  const takeCallbacks = () => {
    const callbacks = pending.current;
    pending.current = undefined;
    return navigation.isFocused() ? callbacks : undefined;
  };
  const [run] = useHubDataByCoordinatesFromHubConfigLazyQuery({
    fetchPolicy: 'cache-and-network',
    onCompleted: (hubData) => takeCallbacks()?.onCompleted(hubData),
    onError: () => takeCallbacks()?.onError?.(),
  });

  return ({ lat, lng }: DeliveryAddress, callbacks: HubCallbacks) => {
    pending.current = callbacks;
    void run({ variables: { lat: String(lat), lng: String(lng) } });
  };
}
