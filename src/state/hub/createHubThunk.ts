import { asyncThunksOf } from '../access';
import { selectCurrentAssortment, selectHubId } from './hubSelectors';

/** For the async actions that load what belongs to the selected hub, such as its products. */
export const createHubThunk = asyncThunksOf(
  (state) => `${selectCurrentAssortment(state)} ${selectHubId(state)}`,
);
