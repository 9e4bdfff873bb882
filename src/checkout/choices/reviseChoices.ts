import { pickBy } from 'es-toolkit/object';
import type { AppThunk } from '@/state/access';
import { choose } from '../state/checkoutActions';
import type { Choices } from '../state/checkoutRecords';
import { selectChoices } from '../state/checkoutSelectors';

/** Replaces what the server has refused, except where the customer has chosen again meanwhile. */
export const reviseChoices =
  (refused: Choices, next: Choices): AppThunk =>
  (dispatch, getState) => {
    const latest = selectChoices(getState());
    const isRefused = (_choice: unknown, name: keyof Choices) => latest[name] === refused[name];
    dispatch(choose(pickBy(next, isRefused)));
  };
