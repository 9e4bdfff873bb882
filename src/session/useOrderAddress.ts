import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { lookUpOrderAddress } from './syncSavedAddress';

/**
 * Asks for the account's addresses while the customer looks at the cart, so that the order need not wait
 * for them. Again after a sign-in, and once the phone's address has been saved.
 */
export function useOrderAddress(): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { id } = useAppSelector(selectDeliveryAddress);
  useEffect(() => {
    if (isFocused && isLoggedIn) dispatch(lookUpOrderAddress());
  }, [dispatch, isFocused, isLoggedIn, id]);
}
