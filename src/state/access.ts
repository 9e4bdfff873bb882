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
export const createAppAsyncThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
}>();
export const createAppListener = () => createListenerMiddleware<RootState, AppDispatch>();

/**
 * For a slice or listener that reacts to an async action of a later folder, which it cannot import:
 * it declares the action's type and result here, and the later folder calls `implement`.
 */
export function declareAsyncAction<Result, Arg = void>(typePrefix: string) {
  type Parts = Parameters<typeof createAppAsyncThunk<Result, Arg>>;
  const implement = (run: Parts[1], options?: Parts[2]) =>
    createAppAsyncThunk<Result, Arg>(typePrefix, run, options);
  const { pending, fulfilled, rejected } = implement(() => {
    throw new Error(`${typePrefix} is only declared`);
  });
  return { pending, fulfilled, rejected, implement };
}
