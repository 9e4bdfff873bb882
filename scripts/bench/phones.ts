import { spawnSync } from 'node:child_process';
import { copyFileSync } from 'node:fs';
import type { Phone } from '../../e2e/phones/Phone.ts';
import { expoEnvironment } from '../build/expoEnvironment.ts';
import { type Benchmark, median } from './measurement.ts';
import { createCallCounter, waitUntilIdle, withPhone } from './phoneScript.ts';
import { measurePhoneStart } from './phoneStart.ts';
import { ROW_HEIGHT } from './rowHeight.ts';
import { USUAL_SIZE, withServer } from './shop.ts';

const ENTRY = 'scripts/bench/bareCards.tsx';
/** Each phone runs a file of its own, by which its script is told from the other's. */
const BUNDLE = 'dist/bench/cards.js';
const BARE_BUNDLE = 'dist/bench/bareCards.js';
/** Medians leave out the rounds in which the app also polls the server. */
const ROUNDS = 5;
const ROWS = 8;

/** The release bundle as `buildApp` makes it, with another first module. */
function buildBundle(): void {
  const options = ['--platform', 'android', '--dev', 'false', '--minify', 'false'];
  const { status, stderr } = spawnSync(
    'expo',
    ['export:embed', '--entry-file', ENTRY, '--bundle-output', BUNDLE, ...options],
    { encoding: 'utf8', env: { ...expoEnvironment, NODE_ENV: 'production' } },
  );
  if (status !== 0) throw new Error(`The phone's bundle could not be built: ${stderr}`);
  copyFileSync(BUNDLE, BARE_BUNDLE);
}

/** Opens a category, and returns what scrolls its list down by some rows. */
async function openCategory(phone: Phone) {
  await phone.tap('Categorias');
  // It is near the top, and the list has three times the rows that the rounds take.
  await phone.tap('Frutas');
  const list = await phone.find({ testID: 'category-products-list' });
  await phone.waitUntilGone({ testID: 'category-screen-placeholders' });
  let { y } = list.props.contentOffset as { y: number };
  return async () => {
    for (let row = 0; row < ROWS; row += 1) {
      y += ROW_HEIGHT;
      phone.device.views.send(list, 'topScroll', {
        contentOffset: { x: 0, y },
        contentSize: { width: 375, height: 1000 * ROW_HEIGHT },
        layoutMeasurement: { width: 375, height: 640 },
      });
      await waitUntilIdle();
    }
  };
}

/** Scrolls a category on two phones: one has the app's list, the other the bare one. */
export const measurePhones: Benchmark = async () => {
  buildBundle();
  const countCalls = await createCallCounter();
  const calls = { cards: [] as number[], bare: [] as number[] };
  await withServer(USUAL_SIZE, (server) =>
    withPhone(server, { bundle: BUNDLE }, (phone) =>
      withPhone(server, { bundle: BARE_BUNDLE }, async (barePhone) => {
        barePhone.device.realm.hasBareCards = true;
        const scroll = await openCategory(phone);
        const scrollBare = await openCategory(barePhone);
        await barePhone.find({ testID: 'bare-card' });
        // Until the lists hold as many rows as they will keep.
        for (let round = 0; round < 3; round += 1) {
          await scroll();
          await scrollBare();
        }
        for (let round = 0; round < ROUNDS; round += 1) {
          calls.cards.push((await countCalls(BUNDLE, scroll)) / ROWS);
          calls.bare.push((await countCalls(BARE_BUNDLE, scrollBare)) / ROWS);
        }
      }),
    ),
  );
  const [cards, bare] = [median(calls.cards), median(calls.bare)];
  return [
    {
      name: `script of the Android app for a row of three cards scrolled into view, median of ${ROUNDS} rounds`,
      measured: cards / bare,
      unit: "× the function calls of their pictures and texts alone in React Native's own list",
      atMost: 0.45,
      detail: `${cards.toFixed(0)} against ${bare.toFixed(0)}`,
    },
    await measurePhoneStart(BUNDLE, countCalls),
  ];
};
