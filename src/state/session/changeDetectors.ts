import { usePrevious } from '@/lib/usePrevious';
import { useAppSelector } from '../access';
import { selectIsAddressUpdated } from '../hub/hubSelectors';
import { selectIsCartAutoUpdated, selectIsHubUpdated } from './sessionSelectors';

const HUB_CHANGE_LASTS = 7000;

/** True in every render of the seven seconds after another hub took over, also on mount. */
export function useDidHubChange(): boolean {
  const changes = useAppSelector(selectIsHubUpdated);
  const previous = usePrevious(changes, HUB_CHANGE_LASTS);
  return changes > 0 && previous !== changes;
}

/** True in the one render that follows a change of the delivery address, never on mount. */
export function useDidAddressChange(): boolean {
  const changes = useAppSelector(selectIsAddressUpdated);
  const previous = usePrevious(changes);
  return previous !== undefined && previous !== changes;
}

/** Whether the cart was just corrected to the stock, and which products have other amounts now. */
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
