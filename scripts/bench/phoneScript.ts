import { Session } from 'node:inspector/promises';
import { setTimeout as sleep } from 'node:timers/promises';
import { type PhoneOptions, createPhone } from '../../e2e/phones/createPhone.ts';
import type { Phone } from '../../e2e/phones/Phone.ts';
import { launch } from '../../e2e/phones/runtime/launch.ts';
import type { RunningServer } from '../../server/http/listen.ts';
import { sum } from './measurement.ts';

/** Longer than React Native's lists wait before they render another batch of rows. */
const PAUSE_MS = 100;
const IDLE_US = 5000;

/** Runs `measure` on a phone whose app has just been launched, by default one in São Paulo. */
export async function withPhone<Result>(
  server: RunningServer,
  options: PhoneOptions,
  measure: (phone: Phone) => Promise<Result>,
): Promise<Result> {
  const phone = createPhone(server, { city: 'São Paulo', ...options });
  try {
    await launch(phone.device);
    return await measure(phone);
  } finally {
    phone.device.timers.stop();
  }
}

/** A busy machine takes its time, so this asks how much the thread has worked. */
export async function waitUntilIdle(): Promise<void> {
  for (;;) {
    const before = process.threadCpuUsage();
    await sleep(PAUSE_MS);
    const { user, system } = process.threadCpuUsage(before);
    if (user + system < IDLE_US) return;
  }
}

/**
 * Counts the function calls of a phone's script during an action, by the name of its bundle. Unlike
 * the time they take, their number doesn't depend on the machine or on what else it does. Phones
 * interpret the script, so there each call costs its time.
 */
export async function createCallCounter() {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.startPreciseCoverage', { callCount: true, detailed: false });
  return async (bundle: string, action: () => Promise<unknown>): Promise<number> => {
    await session.post('Profiler.takePreciseCoverage');
    await action();
    const { result } = await session.post('Profiler.takePreciseCoverage');
    const functions = result.flatMap((script) =>
      script.url.startsWith(bundle) ? script.functions : [],
    );
    return sum(functions.map(({ ranges }) => ranges[0]?.count ?? 0));
  };
}

export type CountCalls = Awaited<ReturnType<typeof createCallCounter>>;
