const FIRST_RETRY_DELAY_MS = 5000;

/**
 * Runs `task` now and every `intervalMs`; returns the function that stops it. Until the first success,
 * failures are retried with exponential backoff, so that an offline start does not leave the shop
 * empty for a whole interval. For what the store keeps; a query polls by its `pollInterval`.
 */
export function poll(task: () => Promise<unknown>, intervalMs: number): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let isStopped = false;
  let retryDelayMs = FIRST_RETRY_DELAY_MS;

  const runAfter = (delayMs: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => void run(), delayMs);
  };
  const run = async () => {
    runAfter(intervalMs);
    try {
      await task();
      retryDelayMs = intervalMs;
    } catch {
      if (isStopped || retryDelayMs >= intervalMs) return;
      runAfter(retryDelayMs);
      retryDelayMs *= 2;
    }
  };

  void run();
  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}
