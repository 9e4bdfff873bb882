import { isAnyOf } from '@reduxjs/toolkit';
import { asyncThunksOf } from '@/state/access';
import { selectCurrentAssortment, selectHubId } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { selectUserId } from '@/state/user/userSelectors';

/** For what the selected hub offers one customer: its bundles, ads and rankings. */
export const createOfferThunk = asyncThunksOf((state) =>
  [selectCurrentAssortment(state), selectHubId(state), selectUserId(state)].join(),
);

/** The actions that may change that owner, at which marks of requests in flight must go. */
export const mayChangeOffers = isAnyOf(updateHubState, updateCurrentAssortment, setIsLoggedIn);
