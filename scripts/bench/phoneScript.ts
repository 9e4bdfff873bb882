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

/** How many samples fell into the app's script, and how many were taken. */
function countSamples({ nodes }: Profiler.Profile, bundle: string) {
  const nodesById = new Map(nodes.map((node) => [node.id, node]));
  const scriptNodes = new Set<number>();
  // Parents come first. A function without an address is built in, and belongs to its caller.
  for (const { id, callFrame, children = [] } of nodes) {
    if (callFrame.url.startsWith(bundle)) scriptNodes.add(id);
    if (!scriptNodes.has(id)) continue;
    for (const child of children) if (!nodesById.get(child)?.callFrame.url) scriptNodes.add(child);
  }
  const count = (some: typeof nodes) => sum(some.map(({ hitCount = 0 }) => hitCount));
  return { inScript: count(nodes.filter(({ id }) => scriptNodes.has(id))), all: count(nodes) };
}

/**
 * The time that the app's script takes until `action` is done, in milliseconds. The stand-in server
 * and the fakes of the native side share its thread, and do not count; nor does the profiler, whose
 * samples take as long as a row of cards. `bundle` tells one phone's script from another's.
 */
export async function timeScript(bundle: string, action: () => Promise<unknown>): Promise<number> {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.setSamplingInterval', { interval: SAMPLING_INTERVAL_US });
  await session.post('Profiler.start');
  await action();
  const { profile } = await session.post('Profiler.stop');
  session.disconnect();
  const { inScript, all } = countSamples(profile, bundle);
  return ((inScript / all) * (profile.endTime - profile.startTime)) / 1000;
}
