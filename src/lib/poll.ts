import { noteAnswered, noteUnanswered } from './unanswered';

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
    noteUnanswered(run, 'under way');
    try {
      await task();
      noteAnswered(run);
    } catch {
      if (!isStopped) noteUnanswered(run, 'failed');
    }
  };

  void run();
  return () => {
    isStopped = true;
    clearTimeout(timer);
    noteAnswered(run);
  };
}
