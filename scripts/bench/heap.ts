import type { Page } from 'playwright-core';
import type { Benchmark } from './measurement.ts';
import {
  closeCart,
  closeCategory,
  closeProduct,
  openCart,
  openCategory,
  openProduct,
} from './screens.ts';
import { USUAL_SIZE, openCategoryGrid, tab, withShop } from './shop.ts';

const FIRST_ROUNDS = 2;
const ROUNDS = 20;

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  /** The fields of all nodes, one node after another. */
  nodes: number[];
}

async function goRound(page: Page, rounds: number): Promise<void> {
  for (let round = 0; round < rounds; round += 1) {
    await tab(page, 'HomeStack').click();
    await tab(page, 'Explore').click();
    await openCategory(page, 'Frutas');
    await openProduct(page);
    await closeProduct(page);
    await openCart(page);
    await closeCart(page);
    await closeCategory(page);
  }
}

/**
 * The bytes in use after a garbage collection, without compiled code: the engine keeps compiling
 * functions as they get hot, which is no leak.
 */
async function weighHeap(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');

  const chunks: string[] = [];
  devTools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await devTools.send('HeapProfiler.takeHeapSnapshot');
  await devTools.detach();
  const { snapshot, nodes } = JSON.parse(chunks.join('')) as HeapSnapshot;
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  let weight = usedSize;
  for (let node = 0; node < nodes.length; node += fields.length) {
    if (types[0][nodes[node + type] ?? 0] === 'code') weight -= nodes[node + size] ?? 0;
  }
  return weight;
}

export const measureHeap: Benchmark = (browser) =>
  withShop(browser, USUAL_SIZE, async (shop) => {
    await openCategoryGrid(shop);
    await goRound(shop.page, FIRST_ROUNDS);
    const first = await weighHeap(shop.page);
    await goRound(shop.page, ROUNDS - FIRST_ROUNDS);
    const last = await weighHeap(shop.page);
    return [
      {
        name: `heap without compiled code after ${ROUNDS} rounds of home, category, product, cart`,
        measured: last / first,
        unit: `× that after ${FIRST_ROUNDS}`,
        atMost: 1.1,
        detail: `${(last / 1e6).toFixed(1)} against ${(first / 1e6).toFixed(1)} MB`,
      },
    ];
  });
