import type { AppDispatch } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { isRefusal, orderIdOf } from '../order/orderResponses';
import { choose } from '../state/checkoutActions';
import type { ChoiceName, Choices, OrderResponse, Tracked } from '../state/checkoutRecords';
import { selectChoices } from '../state/checkoutSelectors';
import { createOrderThunk, inTurn } from '../state/createOrderThunk';

type Api = { dispatch: AppDispatch; getState: () => RootState };

/**
 * An async action for a control of the checkout. `toChoices` returns what to remember for the next order,
 * and `send` sets it on the current one.
 */
export const createChoiceThunk = <Arg = unknown>(
  typePrefix: string,
  toChoices: (arg: Arg, state: RootState) => Choices,
  send: (orderId: string, arg: Arg, api: Api) => Promise<OrderResponse | undefined>,
) =>
  createOrderThunk(typePrefix, async (arg: Tracked<Arg>, api) => {
    const { dispatch, getState } = api;
    const earlier = selectChoices(getState());
    const chosen = toChoices(arg, getState());
    dispatch(choose(chosen));
    try {
      return await inTurn(() => send(orderIdOf(getState()), arg, api), orderIdOf(getState()));
    } catch (error) {
      if (isRefusal(error)) {
        // The control returns to its former state, unless it was pressed once more meanwhile. The delivery
        // time does not: the customer has to choose it again, or the order would come at another time.
        const latest = selectChoices(getState());
        const names = (Object.keys(chosen) as ChoiceName[]).filter(
          (name) => name !== 'delivery' && latest[name] === chosen[name],
        );
        dispatch(choose(Object.fromEntries(names.map((name) => [name, earlier[name]]))));
      }
      throw error;
    }
  });
