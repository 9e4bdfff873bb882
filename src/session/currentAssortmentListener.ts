import { createAppListener } from '@/state/access';
import { updateCurrentAssortment, updateCurrentAssortmentSwitching } from '@/state/hub/hubSlice';

export const currentAssortmentListener = createAppListener();

/** The assortment counts as switching until everybody has reacted to the change. */
currentAssortmentListener.startListening({
  actionCreator: updateCurrentAssortment,
  effect: async (_action, { dispatch }) => {
    dispatch(updateCurrentAssortmentSwitching(true));
    await Promise.resolve();
    dispatch(updateCurrentAssortmentSwitching(false));
  },
});
