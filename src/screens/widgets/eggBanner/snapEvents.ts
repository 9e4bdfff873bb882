import { useEffect, useState } from 'react';
import type { CarouselEventEmitter } from '@/ui';

type Listener = (index: number) => void;

/** Lets the background, dots and title follow a snap without rendering the pictures again. */
export function createSnapEmitter() {
  const listeners = new Set<Listener>();
  return {
    addListener(_event: 'onSnapToItem', listener: Listener) {
      listeners.add(listener);
      return { remove: () => void listeners.delete(listener) };
    },
    emit(_event: 'onSnapToItem', index: number) {
      for (const listener of listeners) listener(index);
    },
  };
}

/** The last emitted value, applied one animation frame later. */
export function useEmitterValue(
  emitter: CarouselEventEmitter | undefined,
  eventName: 'onSnapToItem' = 'onSnapToItem',
  initialValue = 0,
): number {
  const [value, setValue] = useState(initialValue);
  useEffect(() => {
    const subscription = emitter?.addListener(eventName, (next) =>
      requestAnimationFrame(() => setValue(next)),
    );
    return () => subscription?.remove();
  }, [emitter, eventName]);
  return value;
}
