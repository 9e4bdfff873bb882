import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './journey.ts';
import { openStaffMenu } from './shop.ts';

/** More than a sixth of the phone's height, where a sheet closes. */
const FAR = 200;

async function dragDown(target: Locator, distance: number) {
  const { mouse } = target.page();
  await target.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  await mouse.down();
  await mouse.move(x + width / 2, y + height / 2 + distance, { steps: 20 });
  await mouse.up();
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test.for(['android', 'ios'] as const)(
  'on %s, sheets scroll, and close by a drag and by back',
  async (os, { openShop, phone }) => {
    await openShop({ os });
    await openStaffMenu(phone);
    await press(phone, 'Playground');
    const sheet = phone.getByTestId('dismissable-modal-bottom-sheet-container').last();
    const handle = sheet.getByTestId('bottom-sheet-handle');
    const input = phone.getByTestId('product-request-input');
    const expectClosed = () => input.waitFor({ state: 'detached' });

    // A short drag springs back, with the text kept.
    await press(phone, 'Product request');
    await input.fill('Leite de aveia');
    await dragDown(handle, 80);
    await expect.poll(async () => Math.round((await sheet.boundingBox())?.width ?? 0)).toBe(375);
    await press(phone, 'Enviar sugestão');
    await expectClosed();

    await press(phone, 'Product request');
    await dragDown(handle, FAR);
    await expectClosed();

    // An iPhone has no back button; a tap on the backdrop is its way back.
    await press(phone, 'Product request');
    await input.hover();
    await (os === 'android' ? phone.keyboard.press('Escape') : phone.mouse.click(180, 200));
    await expectClosed();

    // The title shows once the list is scrolled.
    await press(phone, 'List sheet');
    const title = sheet.getByRole('heading', { name: 'Forty items' });
    const titleOpacity = () =>
      title.evaluate(
        ({ parentElement }) => parentElement && getComputedStyle(parentElement).opacity,
      );
    const item = (number: number) => sheet.getByText(`Item ${number}`, { exact: true });
    // Hovering over an item while the sheet still slides in would scroll the list.
    await handle.hover();
    await item(3).hover();
    expect(await titleOpacity()).toBe('0');
    await phone.mouse.wheel(0, 150);
    await expect.poll(titleOpacity).toBe('1');

    // A drag on the body first scrolls back to the top; the next one closes the sheet of an iPhone.
    await dragDown(item(5), FAR);
    await expect.poll(titleOpacity).toBe('0');
    await dragDown(item(2), FAR);
    if (os === 'android') await press(phone, 'Done');
    await title.waitFor({ state: 'detached' });
    await phone.getByRole('button', { name: 'List sheet' }).waitFor();
  },
);
