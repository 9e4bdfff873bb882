import { expect } from 'vitest';
import { test } from './journey.ts';
import { control } from './shop.ts';

test('the control panel changes network, notifications and address of the app', async ({
  server,
  browser,
}) => {
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  await page.goto(server.url);
  const phone = page.frameLocator('iframe').locator('body');
  await phone.locator('svg').first().waitFor();
  await phone.evaluate(() => {
    const events: string[] = [];
    Object.assign(window, { events });
    for (const change of ['offline', 'online']) {
      window.addEventListener(change, () => events.push(change));
    }
    window.addEventListener('message', ({ data }) => events.push(data.kind));
  });
  const events = () => phone.evaluate(() => (window as unknown as { events: string[] }).events);

  await phone.evaluate(() =>
    fetch('/sign-in/send-code', {
      method: 'POST',
      body: JSON.stringify({ phoneNumber: '+5511912345678' }),
    }),
  );
  const texts = page.getByRole('list', { name: 'Text messages' });
  expect(await texts.getByRole('button').textContent()).toMatch(/^\d{6}$/);

  await page.getByRole('heading', { name: 'Messages' }).click();
  await page
    .getByRole('group', { name: 'Notification permission' })
    .getByText('Allowed', { exact: true })
    .click();
  await page.getByRole('button', { name: 'Send as notification' }).click();
  await page.getByRole('button', { name: 'Hoje o café' }).click();
  await page.getByRole('heading', { name: 'Network' }).click();
  const network = page.getByRole('switch', { name: 'Network' });
  for (const change of ['offline', 'online', 'offline']) {
    await network.click();
    await expect.poll(async () => (await events()).at(-1)).toBe(change);
  }
  expect(await events()).toEqual(['push received', 'push opened', 'offline', 'online', 'offline']);
  await expect(phone.evaluate(() => fetch('/graphql'))).rejects.toThrow('Failed to fetch');

  await page.getByText('Other addresses').click();
  await page.getByRole('button', { name: 'Mexico City', exact: true }).click();
  await expect
    .poll(() => phone.evaluate(() => localStorage.getItem('appData')))
    .toContain('Ciudad de México');
  // The app has reloaded and is still offline.
  await expect.poll(() => phone.evaluate(() => navigator.onLine)).toBe(false);
});

test('a response is lost after the server has acted, and the browser does not hide it', async ({
  server,
  browser,
}) => {
  await control(server, 'reset');
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
  await page.goto(server.url);
  await page.getByRole('heading', { name: 'Faults' }).click();
  await page.getByLabel('What happens').selectOption('drop-after');
  await page.getByLabel('Operation').fill('/sign-in/send-code');
  await page.getByRole('button', { name: 'Add fault' }).click();
  await page.getByText('1 waiting').waitFor();

  await page.getByText('Customers with a history').click();
  await page.getByRole('button', { name: 'Sign in' }).first().click();
  await page.getByRole('list', { name: 'Text messages' }).getByRole('button').waitFor();
  await page.getByText('1 waiting').waitFor({ state: 'hidden' });
  expect(server.world.textMessages).toHaveLength(1);
  expect(server.world.sessions.size).toBe(0);
  await page.close();
});

test('a regular is still signed in when the response with her profile is lost', async ({
  server,
  phone,
  openShop,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_CONTENT_LENGTH_MISMATCH/);
  await control(server, 'reset');
  await control(server, 'add-fault', { kind: 'drop-after', operation: 'CheckUserV2' });
  await openShop({ customer: 'Ana' });
  await expect
    .poll(() => phone.evaluate(() => localStorage.getItem('storedUser')))
    .toContain('phone');
  expect(server.world.faults).toEqual([]);
});
