const FIRST_RETRY = 5000;

/**
 * Runs a task at once and then at the interval; gives back the function that ends it. Until it has
 * succeeded once, a failure is made good sooner: whoever starts the app in a lift sees an empty shop
 * and would for as long as the interval lasts.
 */
export function poll(
  task: (isCurrent: () => boolean) => Promise<void>,
  interval: number,
): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let isOver = false;
  let retryDelay = FIRST_RETRY;

  const runAfter = (delay: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => void run(), delay);
  };
  const run = async () => {
    runAfter(interval);
    try {
      await task(() => !isOver);
      retryDelay = interval;
    } catch {
      if (isOver || retryDelay >= interval) return;
      runAfter(retryDelay);
      retryDelay *= 2;
    }
  };

  void run();
  return () => {
    isOver = true;
    clearTimeout(timer);
  };
}
