import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './journey.ts';
import { sentCode } from './orders.ts';
import { control } from './shop.ts';
import { completeProfile, press, requestCode, see } from './steps.ts';

const ANA = '11912345678';

const home = (page: Page) => page.getByRole('tab', { name: 'Início', selected: true });

test('a new customer mistypes the code, corrects it and completes a profile', async ({
  server,
  phone: page,
  openShop,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 400/);
  await openShop({ path: 'login', os: 'ios' });
  await requestCode(page, '11987654321');
  const code = page.getByRole('textbox', { name: 'Código' });
  await code.fill(sentCode(server) === '000000' ? '000001' : '000000');
  await see(page, 'Código incorreto. Tente novamente');
  await code.fill(sentCode(server));

  await completeProfile(page);
  await home(page).waitFor();
  expect([...server.world.people.values()].at(-1)?.profile).toMatchObject({
    firstName: 'Lia',
    country: 'Brasil',
  });
});

test('an Android phone reads the code by itself', async ({ server, phone: page, openShop }) => {
  await control(server, 'set-code-retrieval', { isOn: true });
  await openShop({ path: 'login' });
  await requestCode(page, ANA);
  await home(page).waitFor();
  expect(await page.evaluate(() => localStorage.getItem('storedUser'))).toContain('phone');
});

test('a customer with an unverified phone is asked at home, and verifies it', async ({
  server,
  phone: page,
  openShop,
}) => {
  const paula = '11955550105';
  await control(server, 'set-hub-settings', { settings: { triggerMobileVerification: true } });
  await openShop({ path: 'login', os: 'ios' });
  await requestCode(page, paula);
  const code = page.getByRole('textbox', { name: 'Código' });
  await code.fill(sentCode(server));

  await press(page, 'Verificar telefone');
  await page.getByTestId('phone-number').fill(paula);
  await press(page, 'Avançar');
  await code.waitFor();
  await code.fill(sentCode(server));
  await page.getByText(/verificado com sucesso/).waitFor();
  await home(page).waitFor();
});
