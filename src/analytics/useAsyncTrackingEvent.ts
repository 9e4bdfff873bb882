import { useEffect, useEffectEvent, useReducer, useState } from 'react';

interface TrackingState<Item> {
  isEventTriggered: boolean;
  isEventTriggeredOnce: boolean;
  data?: Item[];
}

const merge = <State>(state: State, change: Partial<State>): State => ({ ...state, ...change });

/**
 * Holds a tracking call back until it has been triggered and its data is a non-empty list, in
 * either order. Each trigger fires it again, unless `once` is set. The result keeps its identity.
 */
export function useAsyncTrackingEvent<Item>(callback: (data: Item[]) => void, once = false) {
  const [{ isEventTriggered, isEventTriggeredOnce, data }, update] = useReducer(
    merge<TrackingState<Item>>,
    { isEventTriggered: false, isEventTriggeredOnce: false },
  );

  const report = useEffectEvent(callback);
  useEffect(() => {
    if (!isEventTriggered || !data?.length || (once && isEventTriggeredOnce)) return;
    report(data);
    update(once ? { isEventTriggeredOnce: true } : { isEventTriggered: false });
  }, [isEventTriggered, isEventTriggeredOnce, data, once]);

  const [controls] = useState(() => ({
    triggerEvent: () => update({ isEventTriggered: true }),
    onDataLoaded: (loaded: Item[]) => update({ data: loaded }),
  }));
  return controls;
}
