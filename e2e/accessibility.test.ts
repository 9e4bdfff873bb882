import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { screens } from '../scripts/look/screens.ts';
import { homeCampaignId } from '../server/testing/campaigns.ts';
import { waitingPixCodeOf } from '../server/world/orders.ts';
import { FRUIT } from './carts.ts';
import { test } from './journey.ts';
import { onlyOrder } from './orders.ts';
import { control } from './shop.ts';
import {
  button,
  chooseMethod,
  completeOrder,
  confirmMethod,
  continueFromCart,
  openTab,
  press,
  search,
  see,
  skipPictures,
} from './steps.ts';

const SCREENS = `home product widget category category-list search cart checkout
  checkout-schedule-delivery payment-methods add-card past-order order profile account-settings
  address create-user`.split(/\s+/);

/** WCAG 2.2 AA. */
const STANDARD = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** The design fixes these colours, although their contrast is below 4.5. */
const FIXED_COLORS = [
  // Secondary texts: a product's size and former price, a row's title.
  '#878c96 on #ffffff',
  // The second line of a row with a switch.
  '#9fa3ad on #ffffff',
  // The links in the consent of a new customer.
  '#5d8bff on #ffffff',
  // The chosen tab, and the cart button with products.
  '#ffc431 on #1759ff',
  '#1759ff on #ffc431',
];

/** Resolves once the page's texts and its number of elements have not changed for half a second. */
async function settle(page: Page): Promise<void> {
  const read = () =>
    page.evaluate(() => document.body.innerText + document.querySelectorAll('*').length);
  let last = '';
  const isStill = async () => {
    const previous = last;
    last = await read();
    return last === previous;
  };
  await expect.poll(isStill, { interval: 500 }).toBe(true);
}

async function findViolations(page: Page): Promise<string[]> {
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate(
    (values) =>
      (window as unknown as { axe: typeof axe }).axe.run({
        runOnly: { type: 'tag', values },
        // Experimental: it takes a badge's number for a part of the name.
        rules: { 'label-content-name-mismatch': { enabled: false } },
      }),
    STANDARD,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any, html }) => {
        const { fgColor, bgColor } = any[0]?.data ?? {};
        // `touchArea.css` enlarges a small control with a pseudo-element, which axe does not measure.
        const isEnlarged = id === 'target-size' && html.includes('data-touch-area');
        return !isEnlarged && !FIXED_COLORS.includes(`${fgColor} on ${bgColor}`);
      })
      .map(({ html, failureSummary }) => `${id}: ${html} ${failureSummary}`),
  );
}

/** Waits until screen readers are told this text. Fails when they are told twice. */
const hear = (page: Page, text: string | RegExp) =>
  page.locator('#announcements').getByText(text, { exact: true }).waitFor({ state: 'attached' });

// On a busy machine, orders of the tests before would be delivered, and home would ask for a rating.
test.beforeEach(({ server }) => control(server, 'reset'));

test('the main screens meet the standard for accessibility', async ({
  phone,
  openShop,
  server,
}) => {
  await openShop({ customer: 'Ana', cart: FRUIT });
  const found: Record<string, string[]> = {};
  for (const name of SCREENS) {
    const steps = screens.get(name);
    if (!steps) throw new Error(`There is no screen "${name}"`);
    for (const step of steps) await step(phone, server.world);
    await settle(phone);
    const violations = await findViolations(phone);
    if (violations.length) found[name] = violations;
  }
  expect(found).toEqual({});
});

test('the keyboard reaches tabs and "Continue" first, and follows sheets and pages in and out', async ({
  phone,
  openShop,
}) => {
  const { keyboard } = phone;
  const focused = phone.locator(':focus');
  await openShop({ cart: FRUIT });
  await keyboard.press('Tab');
  expect(await focused.getAttribute('role')).toBe('tab');

  await openTab(phone, /Categorias/);
  await phone.getByText('Padaria').filter({ visible: true }).first().click();
  const card = phone.getByTestId('product-card').filter({ visible: true }).first();
  await card.focus();
  await keyboard.press('Enter');
  const sheet = phone.getByRole('dialog');
  await expect.poll(() => focused.evaluate((element) => element.tagName)).toBe('H1');
  expect(await sheet.getAttribute('aria-label')).toBe(await focused.textContent());
  await keyboard.press('Escape');
  await expect.poll(() => focused.getAttribute('data-testid')).toBe('product-card');
  await keyboard.press('Escape');
  await expect.poll(() => focused.textContent()).toBe('Padaria');

  await press(phone, /^Carrinho/);
  await expect.poll(() => focused.textContent()).toBe('Carrinho de compras');
  const passed: (string | null)[] = [];
  while (passed.length < 6) {
    await keyboard.press('Tab');
    passed.push(await focused.getAttribute('data-testid'));
  }
  expect(passed).toContain('continue-to-checkout');
});

test.for(['android', 'ios'] as const)(
  'the way on comes before the products of a sheet, on %s',
  async (os, { phone, openShop }) => {
    const { keyboard } = phone;
    const sheet = phone.getByRole('dialog');
    /** The names of the next stops of the Tab key after the sheet's heading. */
    const readStops = async (title: string, count: number) => {
      const focused = phone.locator(':focus');
      await expect.poll(() => focused.textContent()).toBe(title);
      const stops: (string | null)[] = [];
      while (stops.length < count) {
        await keyboard.press('Tab');
        stops.push(await focused.evaluate((element) => element.ariaLabel ?? element.textContent));
      }
      return stops;
    };
    await skipPictures(phone);
    await openShop({ os, path: 'cart', cart: FRUIT });
    // The cart offers them once they have loaded.
    await see(phone, 'Esqueceu alguma coisa?');
    await press(phone, 'Continuar');
    await sheet.getByTestId('product-card').first().waitFor();
    expect(await readStops('Esqueceu alguma coisa?', 3)).toEqual([
      'Fechar',
      'Carrinho, 3',
      'Ir para o pagamento',
    ]);
    await sheet.getByTestId('product-card').first().click();
    const name = await phone.getByTestId('pdp-product-name').innerText();
    expect(await readStops(name, 2)).toContain('Carrinho, 3');
    await keyboard.press('Escape');
    await expect
      .poll(() => phone.locator(':focus').getAttribute('data-testid'))
      .toBe('product-card');
  },
);

test('a screen reader says what was found, and what went into the cart', async ({
  phone,
  openShop,
  server,
}) => {
  const basket = homeCampaignId(server.world, 'Café da manhã completo');
  await openShop({ customer: 'Ana', path: `widgets/${basket}` });
  await press(phone, 'Adicionar tudo ao carrinho');
  await hear(phone, /^Itens no carrinho: [1-9]/);

  await openShop({ path: 'search' });
  await search(phone, 'abacate');
  await hear(phone, /^\d+ produtos? encontrados?$/);
  await press(phone, 'Adicionar Abacate Hass');
  await hear(phone, 'Abacate Hass, quantidade: 1');

  await search(phone, 'iogurte grego');
  await phone.getByRole('link', { name: /^Iogurte Grego Orvália/ }).click();
  await phone.getByTestId('bundle-add-button').focus();
  await phone.keyboard.press('Enter');
  await hear(phone, /^Itens no carrinho: \d+$/);
  // The stepper has taken the place of "Add", and the focus.
  await phone.getByTestId('btn-plus-bundle').waitFor();
  await phone.keyboard.press('Tab');
  expect(await phone.locator(':focus').getAttribute('data-testid')).toBe('btn-minus-bundle');
});

test('a removed product is said, and the focus goes on to what takes its place', async ({
  phone,
  openShop,
}) => {
  const { keyboard } = phone;
  const focused = phone.locator(':focus');
  await openShop({ path: 'cart', cart: FRUIT });
  for (const next of [/^Maçã Gala/, /^Seu carrinho está vazio!/]) {
    const remove = phone.getByTestId('product-card-remove-button').first();
    const name = (await remove.getAttribute('aria-label'))?.replace('Remover ', '');
    await remove.focus();
    await keyboard.press('Enter');
    await hear(phone, `${name} saiu do carrinho`);
    await expect.poll(() => focused.textContent()).toMatch(next);
  }
});

test('the focus stays with a control that waits, and goes on to what takes its place', async ({
  phone,
  openShop,
  server,
}) => {
  const { keyboard } = phone;
  const expectFocus = (name: string) =>
    expect
      .poll(() =>
        phone.evaluate(
          () => document.activeElement?.ariaLabel || document.activeElement?.textContent,
        ),
      )
      .toBe(name);
  await openShop({ customer: 'Ana', path: 'cart', cart: FRUIT });

  await phone.getByTestId('promo-code-input').fill('NADA');
  await button(phone, 'Adicionar').focus();
  await keyboard.press('Enter');
  await phone.getByRole('alert').waitFor();
  await expectFocus('Repetir');
  await phone.getByTestId('promo-code-input').fill('TOVU10');
  await button(phone, 'Adicionar').focus();
  await keyboard.press('Enter');
  await hear(phone, 'Cupom TOVU10 aplicado');
  await expectFocus('Remover cupom');
  await keyboard.press('Enter');
  await hear(phone, 'Cupom removido');
  await expectFocus('Digite o cupom');

  await continueFromCart(phone);
  const points = phone.getByRole('switch', { name: 'Usar pontos' });
  await points.focus();
  await keyboard.press('Space');
  await phone
    .getByRole('switch', { name: 'Usar pontos', checked: true, disabled: false })
    .waitFor();
  await expectFocus('Usar pontos');

  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  await completeOrder(phone);
  await button(phone, 'Pagar com PIX').focus();
  await keyboard.press('Enter');
  await phone.getByRole('heading', { name: 'Pagar com PIX' }).waitFor();
  await expectFocus('Pagar com PIX');
  await press(phone, 'Copiar código PIX');
  await see(phone, 'Copiado!');
  await button(phone, 'Voltar').focus();
  await keyboard.press('Enter');
  await button(phone, 'Pagar com PIX').waitFor();
  await expectFocus('Pagar com PIX');
  await keyboard.press('Enter');
  await phone.getByRole('heading', { name: 'Pagar com PIX' }).waitFor();
  const order = onlyOrder(server);
  await control(server, 'pay-pix', { code: waitingPixCodeOf(order) });
  await phone.getByRole('heading', { name: 'Detalhes do pedido' }).waitFor();
  await expectFocus('Detalhes do pedido');
});

/** Whether nothing covers the middle of the focused element. */
const isFocusSeen = (page: Page) =>
  page.locator(':focus').evaluate((element) => {
    const { left, top, width, height } = element.getBoundingClientRect();
    const seen = document.elementFromPoint(left + width / 2, top + height / 2);
    return element.contains(seen);
  });

test('the focus never stops behind what floats over the end of a list', async ({
  phone,
  openShop,
}) => {
  await phone.setViewportSize({ width: 320, height: 568 });
  const cart = { ...FRUIT, 'Limão Tahiti': 1, 'Maçã Fuji': 1, 'Laranja Pera': 1 };
  await openShop({ cart });
  const hidden: string[] = [];
  const walk = async (name: string, stops: number) => {
    await settle(phone);
    for (let stop = 1; stop <= stops; stop++) {
      await phone.keyboard.press('Tab');
      if (!(await isFocusSeen(phone))) hidden.push(`${name}, stop ${stop}`);
    }
  };
  await openTab(phone, /Categorias/);
  await phone.getByText('Padaria').filter({ visible: true }).first().click();
  await phone.getByTestId('product-card').filter({ visible: true }).first().focus();
  await walk('category', 10);
  await press(phone, /^Carrinho/);
  await see(phone, 'Carrinho de compras');
  await walk('cart', 25);
  expect(hidden).toEqual([]);
});

test('the keyboard reaches the search suggestions, and leaves them', async ({
  phone,
  openShop,
}) => {
  const { keyboard } = phone;
  const focused = phone.locator(':focus');
  const input = phone.getByTestId('search-bar-input');
  const suggestions = phone.getByTestId(/^search-suggestion-entry/);
  await openShop();
  await openTab(phone, /Busca/);
  await input.fill('lei');
  await suggestions.first().waitFor();
  const names = await suggestions.allTextContents();
  const passed: (string | null)[] = [];
  const tab = async (times: number) => {
    for (; times > 0; times--) {
      await keyboard.press('Tab');
      passed.push(await focused.evaluate((element) => element.ariaLabel ?? element.textContent));
    }
  };
  await tab(2 + names.length);
  expect(passed).toEqual(['Limpar', 'Cancelar', ...names]);
  await keyboard.press('Enter');
  await expect.poll(() => input.inputValue()).toBe(names.at(-1));
  expect(await focused.getAttribute('data-testid')).toBe('search-bar-input');
  await tab(3);
  await phone.getByTestId('cancel-search').waitFor({ state: 'detached' });
});

test('a sheet is a single dialog, named by its heading', async ({ phone, openShop, server }) => {
  const dialogs = () =>
    phone.getByRole('dialog').evaluateAll((found) => found.map(({ ariaLabel }) => ariaLabel));
  const open = async (name: string) => {
    for (const step of screens.get(name) ?? []) await step(phone, server.world);
  };
  await openShop({ customer: 'Ana' });
  await open('login');
  await expect.poll(dialogs).toEqual(['Entre na sua conta para continuar.']);
  await open('order-rating');
  await expect.poll(dialogs).toEqual(['Avalie seu último pedido']);
  await phone.getByRole('dialog').getByRole('radio').nth(2).click();
  await press(phone, 'Enviar');
  await expect.poll(dialogs).toEqual(['Agradecemos sua avaliação!']);
});

test('a screen reader follows an order from its new total to its status', async ({
  phone,
  openShop,
}) => {
  await openShop({ customer: 'Ana', path: 'cart', cart: FRUIT });
  await continueFromCart(phone);
  await phone.getByRole('switch', { name: 'Usar pontos' }).click();
  await hear(phone, /^Total a pagar: R\$/);
  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  // The cart's request for the order was said in the same way.
  await phone.getByText('Processando').waitFor({ state: 'detached' });
  await completeOrder(phone);
  await hear(phone, 'Processando');
  await hear(phone, 'Pagamento pendente. Conclua o pagamento via PIX para confirmar seu pedido');
});
