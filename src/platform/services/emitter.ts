export interface Subscription {
  remove: () => void;
}

/** The listeners of one event. */
export function createEmitter<Event>() {
  // Wrapped, so that a function which subscribes twice is called twice, as by the SDKs.
  const entries = new Set<{ listener: (event: Event) => void }>();
  return {
    hasListeners: () => entries.size > 0,
    emit: (event: Event): void => entries.forEach(({ listener }) => listener(event)),
    subscribe: (listener: (event: Event) => void): Subscription => {
      const entry = { listener };
      entries.add(entry);
      return { remove: () => void entries.delete(entry) };
    },
  };
}
