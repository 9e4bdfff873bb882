import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './journey.ts';
import { openStaffMenu } from './shop.ts';
import { button, press } from './steps.ts';

/** More than a sixth of the phone's height, where a sheet closes. */
const FAR = 200;
/** Between the two taps of a double tap. */
const DOUBLE_TAP_MS = 120;
/** Longer than whatever a press would start. */
const SETTLE_MS = 1000;

async function dragDown(target: Locator, distance: number) {
  const { mouse } = target.page();
  await target.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  await mouse.down();
  await mouse.move(x + width / 2, y + height / 2 + distance, { steps: 20 });
  await mouse.up();
}

const sheetOn = (page: Page) => page.getByTestId('dismissable-modal-bottom-sheet-container').last();

/** Waits until the sheet has slid in or sprung back; until then a drag would miss its target. */
async function expectAtRest(page: Page) {
  const corner = async () => {
    const { y = 0, width = 0, height = 0 } = (await sheetOn(page).boundingBox()) ?? {};
    return { width: Math.round(width), height: Math.round(y + height) };
  };
  await expect.poll(corner).toEqual(page.viewportSize());
}

test.for(['android', 'ios'] as const)(
  'on %s, a sheet springs back from a short drag, and closes by a long one and by back',
  async (os, { openShop, phone }) => {
    await openShop({ os });
    await openStaffMenu(phone);
    await press(phone, 'Playground');
    const handle = sheetOn(phone).getByTestId('bottom-sheet-handle');
    const input = phone.getByTestId('product-request-input');
    const expectClosed = () => input.waitFor({ state: 'detached' });
    // On Android the form is rendered a frame after the sheet, which then grows.
    const openForm = async () => {
      await press(phone, 'Product request');
      await input.waitFor();
      await expectAtRest(phone);
      await phone.getByTestId('transition-guard').first().waitFor({ state: 'detached' });
    };

    await openForm();
    await input.fill('Leite de aveia');
    await dragDown(handle, 80);
    await expectAtRest(phone);
    await press(phone, 'Enviar sugestão');
    await expectClosed();

    await openForm();
    await dragDown(handle, FAR);
    await expectClosed();

    // An iPhone has no back button; a tap on the backdrop is its way back.
    await openForm();
    await (os === 'android' ? phone.keyboard.press('Escape') : phone.mouse.click(180, 200));
    await expectClosed();
  },
);

test.for(['android', 'ios'] as const)(
  'on %s, a scrolled sheet shows its title, and a drag first scrolls it back',
  async (os, { openShop, phone }) => {
    await openShop({ os });
    await openStaffMenu(phone);
    await press(phone, 'Playground');
    const sheet = sheetOn(phone);
    const title = sheet.getByRole('heading', { name: 'Forty items' });
    const titleOpacity = () =>
      title.evaluate(
        ({ parentElement }) => parentElement && getComputedStyle(parentElement).opacity,
      );
    const item = (number: number) => sheet.getByText(`Item ${number}`, { exact: true });
    const itemTop = async () => (await item(5).boundingBox())?.y ?? NaN;

    await press(phone, 'List sheet');
    await item(5).waitFor();
    await expectAtRest(phone);
    const restingTop = await itemTop();
    const scrolled = async () => Math.round(restingTop - (await itemTop()));
    expect(await titleOpacity()).toBe('0');

    await item(3).hover();
    await phone.mouse.wheel(0, 150);
    // The title shows before the scroll has ended, and a drag that starts then closes the sheet.
    await expect.poll(scrolled).toBe(150);
    await expect.poll(titleOpacity).toBe('1');

    await dragDown(item(5), FAR);
    await expectAtRest(phone);
    await expect.poll(scrolled).toBe(0);
    await expect.poll(titleOpacity).toBe('0');

    // From the top of the list, only an iPhone's sheet follows a drag on its body.
    await dragDown(item(2), FAR);
    if (os === 'android') await press(phone, 'Done');
    await title.waitFor({ state: 'detached' });
    await phone.getByRole('button', { name: 'List sheet' }).waitFor();
  },
);

async function tapTwice(target: Locator) {
  await target.click({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const { mouse } = target.page();
  await mouse.click(x + width / 2, y + height / 2);
  await target.page().waitForTimeout(DOUBLE_TAP_MS);
  await mouse.click(x + width / 2, y + height / 2);
}

test.for(['android', 'ios'] as const)(
  'on %s, the second tap of a double tap reaches neither the sheet that opens nor the screen below',
  async (os, { openShop, phone }) => {
    await openShop({ os });
    await tapTwice(phone.getByTestId('address-widget'));
    await expectAtRest(phone);
    await button(phone, 'Fechar').click();

    // Under the close button is the search button, or on an iPhone a tab.
    await phone.getByRole('tab', { name: 'Categorias' }).click();
    await press(phone, 'Padaria');
    await phone.getByText('Croissant Manteiga').first().click();
    await expectAtRest(phone);
    await tapTwice(button(phone, 'Fechar'));
    await phone.waitForTimeout(SETTLE_MS);
    await phone.getByRole('tab', { name: 'Pães Frescos', selected: true }).waitFor();
  },
);
