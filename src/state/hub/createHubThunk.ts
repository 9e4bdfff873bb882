import { asyncThunksOf } from '../access';
import { selectAddressCoordinates, selectCurrentAssortment, selectHubId } from './hubSelectors';

/** For the async actions that load what belongs to the selected hub, such as its products. */
export const createHubThunk = asyncThunksOf(
  (state) => `${selectCurrentAssortment(state)} ${selectHubId(state)}`,
);

/** For the async actions that look a hub up: which one it is depends on the address and assortment. */
export const createHubLookupThunk = asyncThunksOf((state) => {
  const { lat, lng } = selectAddressCoordinates(state);
  return `${selectCurrentAssortment(state)} ${lat} ${lng}`;
});
