import { createAppListener } from '@/state/access';
import { updateCurrentAssortment, updateCurrentAssortmentSwitching } from '@/state/hub/hubSlice';

export const currentAssortmentListener = createAppListener();

/** `currentAssortmentSwitching` stays true until the dispatch of the change has returned. */
currentAssortmentListener.startListening({
  actionCreator: updateCurrentAssortment,
  effect: async (_action, { dispatch }) => {
    dispatch(updateCurrentAssortmentSwitching(true));
    await Promise.resolve();
    dispatch(updateCurrentAssortmentSwitching(false));
  },
});
