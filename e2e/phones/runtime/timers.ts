type Callback = (...args: unknown[]) => void;

export const FRAME_MS = 16;

/** The phone's timers. `stop` also refuses new ones, or the app would keep the process alive. */
export function createTimers(onError: (error: unknown) => void) {
  const running = new Map<number, NodeJS.Timeout>();
  let lastId = 0;
  let isStopped = false;

  const schedule =
    (start: (run: () => void, delayMs: number) => NodeJS.Timeout) =>
    (callback: Callback, delayMs = 0, ...args: unknown[]): number => {
      const id = (lastId += 1);
      const run = () => {
        if (start === setTimeout) running.delete(id);
        try {
          callback(...args);
        } catch (error) {
          onError(error);
        }
      };
      if (!isStopped) running.set(id, start(run, delayMs));
      return id;
    };

  return {
    setTimeout: schedule(setTimeout),
    setInterval: schedule(setInterval),
    clear: (id: number) => clearTimeout(running.get(id)),
    stop: () => {
      isStopped = true;
      for (const timer of running.values()) clearTimeout(timer);
    },
  };
}
