import { expect } from 'vitest';
import { test } from './journey.ts';

test('what happens beside the phone reaches the app in it', async ({ server, browser }) => {
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  await page.goto(server.url);
  const phone = page.frameLocator('iframe').locator('body');
  await phone.locator('svg').first().waitFor();
  await phone.evaluate(() => {
    const heard: string[] = [];
    Object.assign(window, { heard });
    for (const change of ['offline', 'online']) {
      window.addEventListener(change, () => heard.push(change));
    }
    window.addEventListener('message', ({ data }) => heard.push(data.kind));
  });
  const heard = () => phone.evaluate(() => (window as unknown as { heard: string[] }).heard);

  await phone.evaluate(() =>
    fetch('/sign-in/send-code', {
      method: 'POST',
      body: JSON.stringify({ phoneNumber: '+5511912345678' }),
    }),
  );
  const texts = page.getByRole('list', { name: 'Text messages' });
  expect(await texts.getByRole('button').textContent()).toMatch(/^\d{6}$/);

  await page.getByRole('button', { name: 'Send as notification' }).click();
  await page.getByRole('button', { name: 'Hoje o café' }).click();
  const network = page.getByRole('switch', { name: 'Network' });
  for (const change of ['offline', 'online', 'offline']) {
    await network.click();
    await expect.poll(async () => (await heard()).at(-1)).toBe(change);
  }
  expect(await heard()).toEqual(['push received', 'push opened', 'offline', 'online', 'offline']);
  expect(await phone.evaluate(async () => (await fetch('/graphql')).ok)).toBe(false);

  await page.getByRole('button', { name: 'Mexico City' }).click();
  await expect
    .poll(() => phone.evaluate(() => localStorage.getItem('appData')))
    .toContain('Ciudad de México');
  // The app has started again, on a phone that is still offline.
  await expect.poll(() => phone.evaluate(() => navigator.onLine)).toBe(false);
});
