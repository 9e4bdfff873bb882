import { expect } from 'vitest';
import { test } from './journey.ts';
import { openStaffMenu } from './shop.ts';

test('the playground renders its images, fonts and icons', async ({ openShop, phone: page }) => {
  await openShop();
  await openStaffMenu(page);
  await page.getByRole('button', { name: 'Playground' }).click();

  // Images load lazily, and the last card is the home screen's until the playground has rendered.
  const picture = page.getByTestId('category-round-card').last().locator('img');
  const pictureWidth = () =>
    picture.evaluate((image) => {
      image.scrollIntoView({ block: 'center' });
      return (image as HTMLImageElement).naturalWidth;
    });
  await expect.poll(pictureWidth).toBeGreaterThan(0);

  // Unit tests bypass Metro, so only a journey notices if the replacement for `Text` is lost.
  await page.getByText('At full size it takes 2 lines.').waitFor();
  const hiddenWidth = () =>
    page
      .getByTestId('playground-shrunk-text')
      .evaluate((text) => text.scrollWidth - text.clientWidth);
  await expect.poll(hiddenWidth).toBe(0);

  // Each sample line ends with the name of its font.
  await page.getByRole('tab', { name: 'Texts' }).click();
  await page.getByText('hero1: ').waitFor();
  const lines = await page.getByText('px, ').allTextContents();
  const faces = new Set(lines.map((line) => line.split(' ').at(-1)));
  faces.delete('System');
  const loadedFaces = () =>
    page.evaluate(() =>
      [...document.fonts].filter(({ status }) => status === 'loaded').map(({ family }) => family),
    );
  await expect.poll(loadedFaces).toEqual(expect.arrayContaining([...faces]));

  await page.getByRole('tab', { name: 'Icons' }).click();
  await page.getByText('chevron-right').waitFor();
  const icons = page.locator('svg[data-testid=icon]');
  const emptyIcons = await icons.evaluateAll((drawings) =>
    drawings
      // The home screen below is hidden, and its icons have no size.
      .filter((drawing) => drawing.checkVisibility())
      .filter((drawing) => !(drawing as SVGSVGElement).getBBox().width)
      .map(({ parentElement }) => parentElement?.nextElementSibling?.textContent),
  );
  expect(emptyIcons).toEqual([]);
  expect(await icons.count()).toBeGreaterThan(100);
});
