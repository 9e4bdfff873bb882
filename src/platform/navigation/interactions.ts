const IDLE_TIMEOUT_MS = 1000;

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
 * Runs `task` once no screen is opening and the JavaScript thread is idle. Returns a function that
 * cancels it.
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
