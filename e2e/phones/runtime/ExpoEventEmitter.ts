/**
 * Keeps a set of listeners per event name and calls them synchronously, in the order added. A
 * listener added twice to an event is held once, so either `remove` drops it.
 */
type Listener = (...args: unknown[]) => void;

/** The native base class of Expo's modules and shared objects. */
export class ExpoEventEmitter {
  private readonly listenersByEvent = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listenersByEvent.get(event) ?? new Set();
    this.listenersByEvent.set(event, listeners.add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: string, listener: Listener): void {
    this.listenersByEvent.get(event)?.delete(listener);
  }

  removeAllListeners(event: string): void {
    this.listenersByEvent.delete(event);
  }

  emit(event: string, ...args: unknown[]): void {
    // The set is walked live: a listener removed before its turn is skipped, and one added
    // meanwhile still runs.
    for (const listener of this.listenersByEvent.get(event) ?? []) listener(...args);
  }
}

export class ExpoSharedObject extends ExpoEventEmitter {
  release(): void {}
}
