import { forgetFailure, noteFailure } from './askAgain';

/**
 * Runs `task` now and every `intervalMs`; returns the function that stops it. After a failure
 * `askAgain` runs it sooner. For what the store keeps; a query polls by its `pollInterval`.
 */
export function poll(task: () => Promise<unknown>, intervalMs: number): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let isStopped = false;

  const run = async () => {
    clearTimeout(timer);
    timer = setTimeout(() => void run(), intervalMs);
    forgetFailure(run);
    try {
      await task();
    } catch {
      if (!isStopped) noteFailure(run);
    }
  };

  void run();
  return () => {
    isStopped = true;
    clearTimeout(timer);
    forgetFailure(run);
  };
}
