import { type Profiler, Session } from 'node:inspector/promises';
import { type PhoneOptions, createPhone } from '../../e2e/phones/createPhone.ts';
import type { Phone } from '../../e2e/phones/Phone.ts';
import { launch } from '../../e2e/phones/runtime/launch.ts';
import type { RunningServer } from '../../server/http/listen.ts';
import { sum } from './measurement.ts';

const SAMPLING_INTERVAL_US = 200;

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

/**
 * The share of the samples in which the app's script ran, of those in which anything did. The list
 * `samples` would not do: it also has an entry for each function that the engine has deoptimized.
 */
function shareOfScript({ nodes }: Profiler.Profile, bundle: string): number {
  const nodesById = new Map(nodes.map((node) => [node.id, node]));
  const scriptNodes = new Set<number>();
  // Parents come first. A function without an address is built in, and belongs to its caller.
  for (const { id, callFrame, children = [] } of nodes) {
    if (callFrame.url.startsWith(bundle)) scriptNodes.add(id);
    if (!scriptNodes.has(id)) continue;
    for (const child of children) if (!nodesById.get(child)?.callFrame.url) scriptNodes.add(child);
  }
  const busy = nodes.filter(({ callFrame }) => callFrame.functionName !== '(idle)');
  const countHits = (some: typeof nodes) => sum(some.map(({ hitCount = 0 }) => hitCount));
  return countHits(busy.filter(({ id }) => scriptNodes.has(id))) / countHits(busy);
}

/**
 * The CPU time that the app's script takes until `action` is done, in milliseconds. The stand-in
 * server and the fakes of the native side share its thread, and do not count. `bundle` tells one
 * phone's script from another's.
 */
export async function timeScript(bundle: string, action: () => Promise<unknown>): Promise<number> {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.setSamplingInterval', { interval: SAMPLING_INTERVAL_US });
  await session.post('Profiler.start');
  const before = process.threadCpuUsage();
  await action();
  const { user, system } = process.threadCpuUsage(before);
  const { profile } = await session.post('Profiler.stop');
  session.disconnect();
  return (shareOfScript(profile, bundle) * (user + system)) / 1000;
}
