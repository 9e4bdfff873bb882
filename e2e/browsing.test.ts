import type { Page, Request } from 'playwright-core';
import { expect } from 'vitest';
import { findProducts } from '../server/control/products.ts';
import type { RecordedCall } from '../src/platform/browser/recorder.ts';
import { holdCatalogue, runUntil, stopTime } from './appTime.ts';
import { test } from './journey.ts';
import { control, openShop as openShopOn } from './shop.ts';

/** How often the app asks for the categories. */
const CATEGORIES_POLL_MS = 20 * 60_000;

function partsOf(page: Page) {
  const list = page.getByTestId('category-products-list');
  const tabs = page.getByTestId('categories-tab-bar');
  return {
    list,
    tabs,
    header: (name: string) => page.getByTestId('category-dropdown').getByText(name).waitFor(),
    selectedTab: (name: string) => tabs.getByRole('tab', { name, selected: true }).waitFor(),
    /** Waits until a heading is at the list's upper edge. */
    async headingAtTop(name: string) {
      const heading = list.getByRole('heading', { name, exact: true });
      const distance = async () =>
        ((await heading.boundingBox())?.y ?? NaN) - ((await list.boundingBox())?.y ?? NaN);
      await expect.poll(async () => Math.abs(await distance())).toBeLessThan(35);
    },
  };
}

test.for(['android', 'ios'] as const)(
  'a customer browses by grid, tabs, wheel and picker on %s',
  async (os, { phone: page, openShop }) => {
    const { list, tabs, header, selectedTab, headingAtTop } = partsOf(page);
    const pick = async (categoryId: string) => {
      await page.getByTestId('category-dropdown').click();
      await page.getByTestId(`category-row-${categoryId}`).click();
    };
    await openShop({ os, path: 'categories' });
    await page.getByRole('button', { name: 'Padaria' }).click();
    await headingAtTop('PADARIA');
    await selectedTab('Pães Frescos');

    await tabs.getByRole('tab', { name: 'Pães de Forma' }).click();
    await headingAtTop('Pães de Forma');
    await selectedTab('Pães de Forma');

    await list.hover();
    await page.mouse.wheel(0, -200);
    await selectedTab('Pães Frescos');
    await page.mouse.wheel(0, -3000);
    await header('Verduras e Legumes');

    // The category that the screen was opened with, after scrolling away from it.
    await pick('bakery');
    await header('Padaria');
    await headingAtTop('PADARIA');

    await pick('flowers');
    await headingAtTop('FLORES');
    await selectedTab('Buquês e Vasos');

    // The list keeps its place behind another tab.
    await page.getByTestId('category-screen').getByTestId('search-button').click();
    await page.getByTestId('search-bar-input').waitFor();
    await page.getByRole('tab', { name: 'Categorias' }).click();
    await headingAtTop('FLORES');
    await list.getByText('Girassóis').click();
    await page.getByText('Girassóis').nth(1).waitFor({ state: 'attached' });
  },
);

const FLICK_PX = 96;
/** How far a list glides on after `flick`. */
const GLIDE_PX = 300;

/** Drags a list up and lets go, always at the same speed. */
function flick(list: Element, distance: number) {
  const steps = [
    { type: 'pointerdown', y: 600, timeStamp: 0 },
    { type: 'pointermove', y: 600 - distance, timeStamp: 40 },
    { type: 'pointerup', y: 600 - distance, timeStamp: 80 },
  ];
  for (const { type, y, timeStamp } of steps) {
    const pointer = { pointerType: 'mouse', isPrimary: true, clientY: y, bubbles: true };
    const event = new PointerEvent(type, pointer);
    list.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: timeStamp }));
  }
}

/** A lane asks for ads too, from fewer products than any category has. */
const LONGEST_LANE = 20;

/** Holds all requests for ads back, to answer them later: there are none. */
async function holdAds(page: Page) {
  const held: { skus: string[]; answer: () => void }[] = [];
  const topSortInfo = { activated: true, auctionId: '', skuList: [], products: [] };
  await page.route('**/graphql', async (route) => {
    const request = route.request().postData() ?? '';
    if (!request.includes('TopSortInfo')) return route.continue();
    const skus: string[] = JSON.parse(request).variables.skuList;
    await new Promise<void>((answer) => held.push({ skus, answer }));
    return route.fulfill({ json: { data: { topSortInfo } } });
  });
  return {
    /** Whether the ads of the category with this product have been asked for. */
    areRequested: (sku = '') =>
      held.some(({ skus }) => skus.length > LONGEST_LANE && skus.includes(sku)),
    answer: () => held.splice(0).forEach(({ answer }) => answer()),
  };
}

test.for(['android', 'ios'] as const)(
  'on %s, late ads and refreshes move neither the products in view nor the selected tab',
  async (os, { phone: page, server, openShop }) => {
    const { list, tabs, header, selectedTab, headingAtTop } = partsOf(page);
    const openTab = (name: string) => tabs.getByRole('tab', { name, exact: true }).click();
    const measure = (key: 'scrollTop' | 'scrollHeight') => () =>
      list.evaluate((node, name) => node[name], key);
    const [offset, height] = [measure('scrollTop'), measure('scrollHeight')];
    await page.clock.install();
    const ads = await holdAds(page);
    const sendCatalogue = await holdCatalogue(page);
    const skuOf = (name: string) => findProducts(server.world, name)[0]?.sku;
    await openShop({ os, path: 'categories/bakery' });
    await stopTime(page);
    sendCatalogue();

    // The banners come late too.
    const banner = list.getByRole('button', { name: /Saiu do forno/ });
    await runUntil(page, () => banner.isVisible());
    await runUntil(page, () => ads.areRequested(skuOf('Pão Francês')));
    await headingAtTop('PADARIA');

    // A flick has taken the ads out of view.
    const heading = list.getByRole('heading', { name: 'Pães Frescos', exact: true });
    const headingY = async () => Math.round((await heading.boundingBox())?.y ?? NaN);
    const [y, heightWithAds] = [await headingY(), await height()];
    await list.evaluate(flick, FLICK_PX);
    await runUntil(page, async () => (await headingY()) < y - FLICK_PX);
    ads.answer();
    await runUntil(page, async () => (await height()) < heightWithAds);
    // The flick has gone its whole way.
    expect(await headingY()).toBe(y - FLICK_PX - GLIDE_PX);
    await page.clock.resume();

    // They are on the way to the pressed tab.
    await openTab('Leites');
    await headingAtTop('LATICÍNIOS E OVOS');
    await expect.poll(() => ads.areRequested(skuOf('Leite Integral Orvália'))).toBe(true);
    const start = await offset();
    await openTab('Massas Frescas');
    await expect.poll(offset).toBeGreaterThan(start + 10);
    ads.answer();
    await headingAtTop('Massas Frescas');
    await selectedTab('Massas Frescas');

    // The phone is unfolded on the way.
    const { width, height: phoneHeight } = page.viewportSize() ?? { width: 0, height: 0 };
    const before = await offset();
    await openTab('Leites');
    await expect.poll(offset).toBeLessThan(before - 10);
    await page.setViewportSize({ width: width + 60, height: phoneHeight });
    await headingAtTop('LATICÍNIOS E OVOS');
    await page.setViewportSize({ width, height: phoneHeight });
    await openTab('Massas Frescas');
    await headingAtTop('Massas Frescas');

    const { categories } = server.world;
    const isLeft = ({ id }: { id: string }) => id !== 'bakery' && id !== 'flowers';
    server.world.categories = { ...categories, BR: categories.BR.filter(isLeft) };
    await page.clock.fastForward(CATEGORIES_POLL_MS);
    await tabs.getByRole('tab', { name: 'Pães Frescos' }).waitFor({ state: 'detached' });
    server.world.categories = categories;
    await headingAtTop('Massas Frescas');
    await selectedTab('Massas Frescas');
    await header('Frios e Queijos');

    // The last section is too short to come to the top.
    await list.evaluate((node) => (node.scrollTop = node.scrollHeight - 1000));
    await list.hover();
    await page.mouse.wheel(0, 500);
    await selectedTab('Outros Bichos');
  },
);

test('what a customer sees and opens is tracked', async ({ phone: page, server, openShop }) => {
  const argsOf = async (name: string) => {
    const calls = await page.evaluate<RecordedCall[]>('tovuRecordedCalls("analytics")');
    return calls.filter(({ operation }) => operation === name).map(({ args }) => args[0]);
  };
  const categoriesOf = async (name: string) =>
    (await argsOf(name)).flatMap(
      (attributes) => (attributes as Record<string, string[]>)['Category ID'],
    );
  const { list, headingAtTop } = partsOf(page);
  await openShop({ path: 'categories' });
  await expect.poll(() => categoriesOf('trackCategoryViewed')).toContain('dairy');
  expect(await categoriesOf('trackCategoryViewed')).not.toContain('pets');

  await page.getByRole('button', { name: 'Padaria' }).click();
  await expect
    .poll(() => argsOf('trackCampaignViewed'))
    .toMatchObject([{ title: 'Saiu do forno' }]);
  await page.getByTestId('category-dropdown').click();
  await page.getByTestId('category-row-flowers').click();
  await headingAtTop('FLORES');
  const sunflowers = findProducts(server.world, 'Girassóis').map(({ sku }) => sku);
  await expect.poll(() => argsOf('trackProductTileViewed')).toContainEqual(sunflowers);
  expect(await categoriesOf('trackCategoryClicked')).toEqual(['bakery', 'flowers']);
  // The second is the return from the picker.
  expect(await categoriesOf('trackCategoryScreenViewed')).toEqual(['bakery', 'bakery', 'flowers']);
  const firebase = await page.evaluate<RecordedCall[]>('tovuRecordedCalls("firebaseAnalytics")');
  expect(firebase.find(({ args }) => args[0] === 'view_item_list')?.args[1]).toMatchObject({
    item_category_id: 'bakery',
    number_of_products_oos: expect.any(Number),
  });

  await list.getByText('Girassóis').click();
  await expect
    .poll(() => argsOf('trackProductTileClicked'))
    .toMatchObject([
      {
        'Number of SKUs': expect.toSatisfy((stock) => stock > 1),
        'Number of SKUs Out of Stock': 0,
      },
    ]);
});

test('a list that is covered just after a scroll keeps its rows', async ({ phone, openShop }) => {
  const { list, headingAtTop } = partsOf(phone);
  await openShop({ path: 'categories/bakery' });
  await list.hover();
  await headingAtTop('PADARIA');

  const home = await phone.getByTestId('nav-tab-bar-item-HomeStack').elementHandle();
  const rows = await list.evaluate(async (node, tab) => {
    node.scrollTop += 1;
    await new Promise((resolve) => node.addEventListener('scroll', resolve));
    (tab as HTMLElement).click();
    // Outlasts the timer that sends the scroll's last event.
    await new Promise((resolve) => setTimeout(resolve, 300));
    return node.textContent;
  }, home);
  expect(rows).toContain('PADARIA');
});

test('a finger scrolls from a linked category into the next', async ({ browser, server }) => {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, hasTouch: true });
  const { list, header, headingAtTop } = partsOf(page);
  await openShopOn(page, server, { path: 'categories/flowers' });
  await list.tap({ trial: true });
  await headingAtTop('FLORES');

  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 180, y }] : [] });
  const scroll = await list.evaluateHandle((node) => ({
    ended: new Promise((resolve) => node.addEventListener('scrollend', () => resolve(true))),
  }));
  await touch('touchStart', 200);
  for (let y = 220; y <= 600; y += 20) await touch('touchMove', y);
  await touch('touchEnd');
  await header('Pets');
  // A tap would only stop the fling.
  await scroll.evaluate(({ ended }) => ended);

  await page.getByRole('tab', { name: 'Busca' }).tap();
  await page.getByTestId('search-bar-wrapper').tap();
  await page.keyboard.type('gi');
  const suggestion = page.getByRole('button', { name: 'girassóis' });
  await suggestion.waitFor();
  const pressed = Promise.withResolvers<void>();
  const asksForGrapes = (request: Request) => Boolean(request.postData()?.includes('"uva"'));
  await page.route('**/graphql', async (route) => {
    if (asksForGrapes(route.request())) await pressed.promise;
    await route.continue();
  });
  const asked = page.waitForRequest(asksForGrapes);
  const answered = page.waitForResponse((response) => asksForGrapes(response.request()));
  await page.getByTestId('search-bar-input').fill('uva');
  await asked;
  // The suggestions for the newer text must not take the pressed one away.
  const { y = 0, height = 0 } = (await suggestion.boundingBox()) ?? {};
  await touch('touchStart', y + height / 2);
  pressed.resolve();
  await (await answered).finished();
  await page.waitForTimeout(100);
  await touch('touchEnd');
  await page.getByTestId('search-results').getByText('Girassóis').waitFor();
  await page.close();
});

test('a link to an unknown category opens the first one, alone where the flag says so', async ({
  phone: page,
  server,
  openShop,
}) => {
  const { list, tabs, header } = partsOf(page);
  const setFlag = (disableInfinityScrollOnCategoryScreen: boolean) =>
    control(server, 'set-hub-settings', { settings: { disableInfinityScrollOnCategoryScreen } });
  await setFlag(true);
  await openShop({ path: 'categories/gone' });
  await header('Frutas');
  await page.getByTestId('category-dropdown').click();
  await page.getByTestId('category-row-flowers').click();
  await list.getByRole('heading', { name: 'Buquês e Vasos' }).waitFor();
  expect(await tabs.count()).toBe(0);
  await setFlag(false);

  await page.keyboard.press('Escape');
  await page.getByRole('heading', { name: 'Destaques' }).waitFor();
});

test('a customer searches, finds nothing, and asks for the product', async ({
  phone: page,
  openShop,
}) => {
  const results = page.getByTestId('search-results');
  await openShop({ path: 'categories' });
  await page.getByTestId('search-button').click();
  await results.getByText('Todo mundo procura').waitFor();

  await page.keyboard.type('tomates');
  await page.getByRole('button', { name: 'tomate italiano' }).click();
  await results.getByText('Tomate Italiano').first().waitFor();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await results.getByText('Todo mundo procura').waitFor();

  await page.getByTestId('search-bar-wrapper').click();
  await page.keyboard.type('wasabi');
  await page.keyboard.press('Enter');
  await page.getByText('Não encontramos nada').waitFor();
  await page.getByTestId('product-request-widget-button').click();
  await page.getByTestId('product-request-input').fill('Wasabi');
  await page.getByRole('button', { name: 'Enviar sugestão' }).click();
  await page.getByText('Recebemos sua sugestão.').waitFor();

  await results.getByRole('button', { name: 'Padaria' }).click();
  await partsOf(page).headingAtTop('PADARIA');
});
