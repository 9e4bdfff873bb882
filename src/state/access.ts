import {
  type ThunkAction,
  type ThunkDispatch,
  type UnknownAction,
  createAsyncThunk,
  createListenerMiddleware,
} from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from './rootState';

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
/** A plain thunk, without the pending, fulfilled and rejected actions of an async one. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;

interface StoreAccess {
  getState: () => RootState;
  dispatch: AppDispatch;
}

let store: StoreAccess | undefined;

/** Called by `app/store.ts`, so that earlier folders can reach the store without importing it. */
export function connectStore(access: StoreAccess): void {
  store = access;
}

function connected(): StoreAccess {
  if (!store) throw new Error('The store is not built yet');
  return store;
}

export const getState = (): RootState => connected().getState();
export const dispatch: AppDispatch = ((action: UnknownAction) =>
  connected().dispatch(action)) as AppDispatch;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** For what belongs to nobody, such as start-up and the language; see `asyncThunksOf` for the rest. */
export const createAppAsyncThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
}>();
export const createAppListener = () => createListenerMiddleware<RootState, AppDispatch>();

type Run<Result, Arg> = Parameters<typeof createAppAsyncThunk<Result, Arg>>[1];
type Options<Result, Arg> = Parameters<typeof createAppAsyncThunk<Result, Arg>>[2];

/** Redux Toolkit dispatches no `rejected` action for an error of this name. */
class OwnerChangedError extends Error {
  override name = 'ConditionError';
}

/** Whether an async action has ended without an outcome: its owner changed, or it never ran. */
export const isDropped = (error: unknown): boolean =>
  error instanceof Object && 'name' in error && error.name === 'ConditionError';

/**
 * `createAppAsyncThunk` for actions that belong to what `selectOwner` returns for the state and the
 * action's argument, such as the order in checkout. Once the owner changes, an action in flight can
 * neither read nor write the store, and its outcome is dropped: no `fulfilled`, no `rejected`. So the
 * owner's slice must reset its marks of requests in flight at each change, and an action must not
 * change its own owner. `schedule` decides when an action runs, at once by default.
 */
export function asyncThunksOf(
  selectOwner: (state: RootState, arg: never) => unknown,
  schedule: (run: () => unknown, owner: unknown) => unknown = (run) => run(),
) {
  const create = (
    typePrefix: string,
    run: Run<unknown, unknown>,
    options: Options<unknown, unknown> = {},
  ) =>
    createAppAsyncThunk<unknown, unknown>(
      typePrefix,
      async (arg, api) => {
        const ownerNow = () => selectOwner(api.getState(), arg as never);
        const owner = ownerNow();
        const requireOwner = () => {
          if (ownerNow() !== owner) throw new OwnerChangedError();
          return api;
        };
        const ownApi = {
          ...api,
          getState: () => requireOwner().getState(),
          dispatch: ((action: UnknownAction) => requireOwner().dispatch(action)) as AppDispatch,
        };
        const runForOwner = () => run(arg, requireOwner() && ownApi);
        return Promise.resolve(schedule(runForOwner, owner)).finally(requireOwner);
      },
      options,
    );
  return create as typeof createAppAsyncThunk;
}

/**
 * For a slice or listener that reacts to an async action of a later folder, which it cannot import:
 * it declares the action's type, result and owner here, and the later folder calls `implement`.
 */
export function declareAsyncAction<Result, Arg = void>(
  typePrefix: string,
  createThunk = createAppAsyncThunk,
) {
  const implement = (run: Run<Result, Arg>, options?: Options<Result, Arg>) =>
    createThunk<Result, Arg>(typePrefix, run, options);
  const { pending, fulfilled, rejected } = implement(() => {
    throw new Error(`${typePrefix} is only declared`);
  });
  return { pending, fulfilled, rejected, implement };
}
