import { type Benchmark, mean } from './measurement.ts';
import { openCategory } from './screens.ts';
import {
  SLOWDOWN,
  type Shop,
  USUAL_SIZE,
  categoryList,
  countProducts,
  openCategoryGrid,
  recordFrames,
  slowDown,
  withShop,
} from './shop.ts';

const PRODUCTS = 500;
const SPEED_PX_PER_S = 2000;

/** The duration of each frame while the wheel scrolls the list, with an empty picture cache. */
async function timeFrames(shop: Shop, slowdown: number): Promise<number[]> {
  const { page, server } = shop;
  await openCategoryGrid(shop);
  await openCategory(page, 'Frutas');
  // Headers, banners and half-empty rows lie between the products.
  const height = await categoryList(page).evaluate((list) => list.scrollHeight);
  const distance = Math.ceil((height * PRODUCTS) / countProducts(server));

  await slowDown(page, slowdown);
  const devTools = await page.context().newCDPSession(page);
  const stopRecording = await recordFrames(page);
  await devTools.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 400,
    yDistance: -distance,
    speed: SPEED_PX_PER_S,
    gestureSourceType: 'mouse',
  });
  const frames = await stopRecording();
  const offset = await categoryList(page).evaluate((list) => list.scrollTop);
  if (offset < 0.99 * distance) throw new Error(`The list scrolled ${offset} of ${distance} px`);
  return frames;
}

export const measureScrolling: Benchmark = async (browser) => {
  const frames = await withShop(browser, USUAL_SIZE, (shop) => timeFrames(shop, 1));
  const slowed = await withShop(browser, USUAL_SIZE, (shop) => timeFrames(shop, SLOWDOWN));
  const unit = 'frames a second';
  return [
    {
      name: `scrolling ${PRODUCTS} products with their pictures at ${SPEED_PX_PER_S} px/s`,
      measured: 1000 / mean(frames),
      unit,
      atLeast: 58,
    },
    // Frame times are multiples of 16.67 ms, so three frames must count as 50.
    {
      name: 'its longest frame',
      measured: Math.round(Math.max(...frames)),
      unit: 'ms',
      atMost: 50,
    },
    { name: `the same, slowed ${SLOWDOWN} ×`, measured: 1000 / mean(slowed), unit, atLeast: 50 },
  ];
};
