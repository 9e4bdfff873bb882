import type { Phone } from '../../e2e/phones/Phone.ts';
import { type Measurement, median } from './measurement.ts';
import { type CountCalls, waitUntilIdle, withPhone } from './phoneScript.ts';
import { USUAL_SIZE, withServer } from './shop.ts';

const ROUNDS = 3;

async function waitForHome(phone: Phone): Promise<void> {
  await phone.find({ testID: /^product-card/ });
  await waitUntilIdle();
}

async function openCategory(phone: Phone): Promise<void> {
  await phone.tap('Limpeza');
  await phone.find({ testID: 'category-products-list' });
  await phone.waitUntilGone({ testID: 'category-screen-placeholders' });
  await waitUntilIdle();
}

/** Starts the Android app anew in each round, and opens a category. */
export const measurePhoneStart = (bundle: string, countCalls: CountCalls): Promise<Measurement[]> =>
  withServer(USUAL_SIZE, async (server) => {
    const calls = { start: [] as number[], opening: [] as number[] };
    for (let round = 0; round < ROUNDS; round += 1) {
      calls.start.push(await countCalls(bundle, () => withPhone(server, { bundle }, waitForHome)));
      await withPhone(server, { bundle }, async (phone) => {
        await waitForHome(phone);
        await phone.tap('Categorias');
        await waitUntilIdle();
        calls.opening.push(await countCalls(bundle, () => openCategory(phone)));
      });
    }
    const line = (name: string, calls: number[], atMost: number): Measurement => ({
      name: `script of the Android app ${name}, median of ${ROUNDS} rounds`,
      measured: median(calls) / 1000,
      unit: 'thousand function calls',
      atMost,
    });
    return [
      line('from its launch until home has settled', calls.start, 1600),
      line('for opening a category the first time', calls.opening, 500),
    ];
  });
