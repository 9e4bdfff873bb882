import { useEffect } from 'react';
import { useAppDispatch } from '../access';
import { holdHub, releaseHub } from './hubSlice';

/**
 * Keeps the app from changing the hub or the assortment by itself while the customer is in the middle
 * of an order. Whatever would have changed them is asked about again afterwards.
 */
export function useHubHold(isHeld = true): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isHeld) return undefined;
    dispatch(holdHub());
    return () => void dispatch(releaseHub());
  }, [dispatch, isHeld]);
}
