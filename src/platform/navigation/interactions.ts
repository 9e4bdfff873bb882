/** Two frames. Even on a free thread, Chrome may hold an idle callback back for over 100 ms. */
const IDLE_TIMEOUT_MS = 32;

const running = new Set<Promise<void>>();

/** Makes `runAfterInteractions` wait until the returned function is called. */
export function beginInteraction(): () => void {
  const { promise, resolve } = Promise.withResolvers<void>();
  running.add(promise);
  return () => {
    running.delete(promise);
    resolve();
  };
}

function runWhenIdle(task: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(task, { timeout: IDLE_TIMEOUT_MS });
    return () => cancelIdleCallback(handle);
  }
  const timer = setTimeout(task, 0);
  return () => clearTimeout(timer);
}

/**
 * Runs `task` once no screen is opening, when the JavaScript thread is idle or after
 * `IDLE_TIMEOUT_MS`. Returns a function that cancels it.
 */
export function runAfterInteractions(task: () => void): () => void {
  let isCancelled = false;
  const attempt = () => {
    if (running.size === 0) task();
    else {
      void Promise.all(running).then(() => {
        if (!isCancelled) cancelAttempt = runWhenIdle(attempt);
      });
    }
  };
  let cancelAttempt = runWhenIdle(attempt);
  return () => {
    isCancelled = true;
    cancelAttempt();
  };
}
