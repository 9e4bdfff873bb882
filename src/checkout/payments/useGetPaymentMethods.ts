import { useEffect } from 'react';
import { useAppDispatch } from '@/state/access';
import { CheckoutStatuses } from '../state/checkoutRecords';
import { getAvailablePaymentMethods } from './paymentMethodActions';

/** Loads the saved cards at mount and on each sign-in. */
export function useGetPaymentMethods(isLoggedIn: boolean): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isLoggedIn) return;
    void dispatch(getAvailablePaymentMethods({ status: CheckoutStatuses.SAVED_CARDS_LOADING }));
  }, [dispatch, isLoggedIn]);
}
