import { setTimeout as sleep } from 'node:timers/promises';
import type { Phone } from '../../e2e/phones/Phone.ts';
import { type Measurement, median } from './measurement.ts';
import { timeScript, withPhone } from './phoneScript.ts';
import { USUAL_SIZE, withServer } from './shop.ts';

const ROUNDS = 7;
/** For what a screen renders after its first content. */
const SETTLE_MS = 1000;

async function waitForHome(phone: Phone): Promise<void> {
  await phone.find({ testID: /^product-card/ });
  await sleep(SETTLE_MS);
}

async function openCategory(phone: Phone): Promise<void> {
  await phone.tap('Limpeza');
  await phone.find({ testID: 'category-products-list' });
  await phone.waitUntilGone({ testID: 'category-screen-placeholders' });
  await sleep(SETTLE_MS);
}

/** Starts the Android app anew in each round, and opens a category. */
export async function measurePhoneStart(bundle: string, bareRowMs: number): Promise<Measurement[]> {
  const times = { start: [] as number[], opening: [] as number[] };
  await withServer(USUAL_SIZE, async (server) => {
    for (let round = 0; round < ROUNDS; round += 1) {
      times.start.push(await timeScript(bundle, () => withPhone(server, { bundle }, waitForHome)));
      await withPhone(server, { bundle }, async (phone) => {
        await waitForHome(phone);
        await phone.tap('Categorias');
        await sleep(SETTLE_MS);
        times.opening.push(await timeScript(bundle, () => openCategory(phone)));
      });
    }
  });
  const line = (name: string, ms: number, atMost: number): Measurement => ({
    name: `script of the Android app ${name}, median of ${ROUNDS} rounds`,
    measured: ms / bareRowMs,
    unit: '× that of the bare row',
    atMost,
    detail: `${ms.toFixed(0)} ms`,
  });
  return [
    line('from its launch until home has settled', median(times.start), 130),
    line('for opening a category the first time', median(times.opening), 27),
  ];
}
