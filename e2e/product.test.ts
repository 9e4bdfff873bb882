import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './journey.ts';
import { search } from './steps.ts';

type Point = [x: number, y: number];

/** Moves fingers in a straight line, and returns the function that lifts them. */
async function moveFingers(page: Page, pointsAt: (progress: number) => Point[]) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([x, y], id) => ({ x, y, id })),
    });
  await touch('touchStart', pointsAt(0));
  for (let step = 1; step <= 15; step += 1) await touch('touchMove', pointsAt(step / 15));
  return () => touch('touchEnd', []);
}

test.for(['android', 'ios'] as const)(
  'on %s, a customer looks at a product, takes its deal and follows a recommendation',
  async (os, { phone, openShop }) => {
    await openShop({ os, path: 'search' });
    await search(phone, 'iogurte grego');
    const offer = phone.getByText(/^4 por R\$\s3,99 cada$/);
    await phone.getByTestId('product-card').filter({ has: offer, visible: true }).click();

    const sheet = phone.getByTestId('dismissable-modal-bottom-sheet-container').last();
    const name = sheet.getByTestId('pdp-product-name');
    await sheet.getByRole('img', { name: 'Imagem 1 de 3' }).waitFor();
    await name.hover();
    const picture = sheet.getByTestId('pdp-product-image').getByTestId('image').first();
    const pictureWidth = async () => Math.round((await picture.boundingBox())?.width ?? 0);

    const endPinch = await moveFingers(phone, (progress) => [
      [160 - 80 * progress, 250],
      [210 + 80 * progress, 250],
    ]);
    await expect.poll(pictureWidth).toBeGreaterThan(750);
    await endPinch();
    await expect.poll(pictureWidth).toBe(375);

    const endSwipe = await moveFingers(phone, (progress) => [[320 - 260 * progress, 250]]);
    await endSwipe();
    await sheet.getByRole('img', { name: 'Imagem 2 de 3' }).waitFor();

    const units = sheet.getByTestId('add-to-cart-button').first();
    await sheet.getByTestId('bundle-add-button').click();
    await sheet.getByText('Oferta ativa').waitFor();
    await expect.poll(() => units.textContent()).toBe('4');
    await sheet.getByTestId('btn-minus').first().click();
    await sheet.getByText('Oferta ativa').waitFor({ state: 'detached' });

    const firstName = await name.textContent();
    const card = sheet.getByTestId('product-card-recommended-products').first();
    const recommended = await card
      .getByTestId('product-card-title-recommended-products')
      .textContent();
    await card.click();
    await expect.poll(() => name.textContent()).toBe(recommended);
    await sheet.getByRole('button', { name: 'Voltar' }).click();
    await expect.poll(() => name.textContent()).toBe(firstName);
  },
);
