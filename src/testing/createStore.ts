import { setupStore } from '@/app/store';
import type { RootState } from '@/state/rootState';

export type AppStore = ReturnType<typeof setupStore>;
export type PartialState = { [Slice in keyof RootState]?: Partial<RootState[Slice]> };

/** The app's store; `state` holds the fields that differ from each slice's initial state. */
export function createStore(state: PartialState = {}): AppStore {
  const slices = Object.entries(setupStore().getState()).map(([name, initial]) => [
    name,
    { ...initial, ...state[name as keyof RootState] },
  ]);
  return setupStore(Object.fromEntries(slices));
}
