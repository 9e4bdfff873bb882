type Callback = (...args: unknown[]) => void;

export const FRAME_MS = 16;

/**
 * The phone's timers. `stop` also refuses new ones, or the app would keep the process alive. Between
 * `suspend` and `resume` the system has stopped the app's script, and what comes due waits.
 */
export function createTimers(onError: (error: unknown) => void) {
  const running = new Map<number, NodeJS.Timeout>();
  const overdue = new Map<number, () => void>();
  let lastId = 0;
  let isStopped = false;
  let isSuspended = false;

  const schedule =
    (start: (run: () => void, delayMs: number) => NodeJS.Timeout) =>
    (callback: Callback, delayMs = 0, ...args: unknown[]): number => {
      const id = (lastId += 1);
      const run = () => {
        if (isSuspended) return void overdue.set(id, run);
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
    clear: (id: number) => {
      clearTimeout(running.get(id));
      running.delete(id);
      overdue.delete(id);
    },
    suspend: () => void (isSuspended = true),
    resume: () => {
      isSuspended = false;
      // Each in a task of its own, as it may clear the next.
      for (const [id, run] of overdue) setTimeout(() => overdue.delete(id) && run());
    },
    stop: () => {
      isStopped = true;
      for (const timer of running.values()) clearTimeout(timer);
      overdue.clear();
    },
  };
}
