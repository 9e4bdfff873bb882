import { withTimeout } from './withTimeout';

/**
 * Returns a function that runs tasks one after another, and resolves or rejects as its own task does.
 * A task that takes longer than `maxMs` no longer holds up the next.
 */
export function createQueue(maxMs?: number) {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Result): Promise<Awaited<Result>> => {
    const outcome = last.then(task) as Promise<Awaited<Result>>;
    const end = outcome.catch(() => undefined);
    last = maxMs ? withTimeout(end, maxMs) : end;
    return outcome;
  };
}
