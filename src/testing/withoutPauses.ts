import { vi } from 'vitest';
import type { connectServer } from './connectServer';

/** Runs a request to its end without waiting for the pauses between its attempts. */
export async function withoutPauses(
  { catchUp }: Pick<ReturnType<typeof connectServer>, 'catchUp'>,
  run: () => Promise<unknown>,
): Promise<void> {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  let isDone = false;
  void run().finally(() => {
    isDone = true;
  });
  while (!isDone) {
    await catchUp();
    await vi.advanceTimersByTimeAsync(1000);
  }
  vi.useRealTimers();
}
