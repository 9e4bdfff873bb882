import type { Phone } from '../../e2e/phones/Phone.ts';
import { type Measurement, median } from './measurement.ts';
import { type CountCalls, waitUntilIdle, withPhone } from './phoneScript.ts';
import { USUAL_SIZE, withServer } from './shop.ts';

const ROUNDS = 3;

async function waitForHome(phone: Phone): Promise<void> {
  await phone.find({ testID: /^product-card/ });
  await waitUntilIdle();
}

/** Starts the Android app anew in each round. */
export async function measurePhoneStart(
  bundle: string,
  countCalls: CountCalls,
): Promise<Measurement> {
  const calls: number[] = [];
  await withServer(USUAL_SIZE, async (server) => {
    for (let round = 0; round < ROUNDS; round += 1) {
      calls.push(await countCalls(bundle, () => withPhone(server, { bundle }, waitForHome)));
    }
  });
  return {
    name: `script of the Android app from its launch until home has settled, median of ${ROUNDS} rounds`,
    measured: median(calls) / 1000,
    unit: 'thousand function calls',
    atMost: 1600,
  };
}
