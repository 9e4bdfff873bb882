import { createSelector } from '@reduxjs/toolkit';
import {
  selectAboveMovDeliveryIntervals,
  selectDefaultDeliveryFee,
  selectMovDeliveryIntervals,
} from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectCartTotalValue } from '../cartTotalSelectors';
import { getMovIntervals } from './feeTiers';

/** The hub's fee tiers, and the one that the cart has reached. */
export const selectMovIntervals = createSelector(
  [
    (state: RootState) => Number(selectDefaultDeliveryFee(state)),
    selectMovDeliveryIntervals,
    selectAboveMovDeliveryIntervals,
    selectCartTotalValue,
  ],
  getMovIntervals,
);
