import { expect } from 'vitest';
import { test } from './journey.ts';

test('messages from the shop and from support reach the customer', async ({
  phone: page,
  server,
  openShop,
}) => {
  await openShop();
  // The app starts again when its window grows, which would break off the load of the next page.
  await page.goto('about:blank');
  await page.setViewportSize({ width: 1280, height: 900 });
  await page.goto(server.url);
  const app = page.frameLocator('iframe');
  const press = (name: string) => page.getByRole('button', { name }).click();
  const coveredTabs = app.locator('[inert] [role=tablist]');
  await app.getByRole('tablist').first().waitFor();

  await page.getByRole('heading', { name: 'Messages' }).click();
  await press('Show in the app');
  await app.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();

  await press('Add as content card');
  await app.getByRole('tab', { name: 'Menu, mensagens novas' }).click();
  await app.getByRole('button', { name: 'Notificações mensagens novas' }).click();
  const cards = app.getByRole('dialog', { name: 'Notificações' });
  await cards.getByText('Hoje o café').waitFor();
  await cards.getByRole('button', { name: 'Fechar' }).click();
  await app.getByRole('tab', { name: 'Menu', exact: true }).waitFor();

  await press('Send in the support chat');
  await press('Hoje o café');
  const chat = app.getByRole('dialog', { name: 'Atendimento' });
  await chat.getByRole('textbox').fill('Obrigada!');
  await chat.getByRole('button', { name: 'Enviar' }).click();
  expect(await chat.getByRole('listitem').last().textContent()).toBe('Obrigada!');
  await chat.getByRole('button', { name: 'Fechar' }).click();

  expect(await coveredTabs.count()).toBe(0);
  await press('Send as notification');
  await press('Hoje o café');
  await coveredTabs.first().waitFor({ state: 'attached' });

  await press('Start the app from it');
  await coveredTabs.first().waitFor({ state: 'detached' });
  await coveredTabs.first().waitFor({ state: 'attached' });
});

test('a new customer is asked for notifications on the home, and allows them', async ({
  phone,
  openShop,
}) => {
  const storage = {
    'phone.permission.notifications': 'denied',
    numberOfColdStartsSincePushNotificationRequest: 0,
  };
  await openShop({ storage });
  const allow = phone.getByRole('button', { name: 'Permitir notificações' });
  await allow.click();
  await phone
    .getByRole('alertdialog')
    .getByRole('button', { name: 'Permitir', exact: true })
    .click();
  await allow.waitFor({ state: 'detached' });
  expect(await phone.evaluate(() => localStorage.getItem('notification'))).toBe('granted');
});
