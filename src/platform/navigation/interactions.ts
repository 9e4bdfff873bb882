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

/** An iPhone takes half a second to put a sheet away, and does not report that it has done so. */
const CLOSING_MS = 600;
let closedAt = 0;

/** Call it when a screen begins to close. */
export function noteClosing(): void {
  closedAt = performance.now() + CLOSING_MS;
}

/**
 * Runs `task` once no screen is opening or closing: an iPhone loses a native sheet that opens on one
 * that is. Returns a function that cancels it.
 */
export function runOnceScreensRest(task: () => void): () => void {
  let cancel = () => {};
  const attempt = () => {
    cancel = runAfterInteractions(() => {
      const remainingMs = closedAt - performance.now();
      if (remainingMs <= 0) return task();
      const timer = setTimeout(attempt, remainingMs);
      cancel = () => clearTimeout(timer);
    });
  };
  attempt();
  return () => cancel();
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
