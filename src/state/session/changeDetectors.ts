import { usePrevious } from '@/lib/usePrevious';
import { useAppSelector } from '../access';
import { selectIsCartAutoUpdated, selectIsHubUpdated } from './sessionSelectors';

export const HUB_CHANGE_WINDOW_MS = 7000;

/** True for `HUB_CHANGE_WINDOW_MS` after a hub change, or after mounting once one has happened. */
export function useDidHubChange(): boolean {
  const changes = useAppSelector(selectIsHubUpdated);
  const previous = usePrevious(changes, HUB_CHANGE_WINDOW_MS);
  return changes > 0 && previous !== changes;
}

/** Whether the cart was just corrected to the stock, and which products changed quantity. */
export function useDidCartChange(): { didCartUpdate: boolean; adjustedItemNames: string[] } {
  const corrections = useAppSelector(selectIsCartAutoUpdated);
  const previous = usePrevious(corrections);
  const cart = useAppSelector((state) => state.cart.productsMap);
  const productsBefore = useAppSelector((state) => state.cart.productsBeforeAutoUpdate);
  return {
    didCartUpdate: corrections > 0 && previous !== corrections,
    adjustedItemNames: productsBefore
      .filter(({ sku, locations }) => cart[sku]?.length !== locations.length)
      .map(({ name }) => name),
  };
}
