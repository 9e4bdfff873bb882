import { expect } from 'vitest';
import { sentCode } from '../orders.ts';
import { control } from '../shop.ts';
import { test } from './journey.ts';
import { completeProfile, enterCode, requestCode } from './steps.ts';

test('a new customer mistypes the code, corrects it and completes a profile', async ({
  server,
  openShop,
  expectedErrors,
}) => {
  expectedErrors.push(/Otp confirmation could not be completed/);
  const phone = await openShop({ path: 'login' });
  await phone.tap({ testID: 'country-code-button' });
  await phone.tap('México(+52)');
  await requestCode(phone, '+55 11 98765-4321');

  const code = sentCode(server);
  await enterCode(phone, code === '000000' ? '000001' : '000000');
  await phone.find('Código incorreto. Tente novamente');
  expect(phone.announced()).toContain('Código incorreto. Tente novamente');
  await enterCode(phone, code);

  await completeProfile(phone);
  await phone.find('Início');
});

test('an iPhone’s swipe goes back from the code, but never leaves the profile half finished', async ({
  os,
  server,
  openShop,
  skip,
}) => {
  skip(os !== 'ios');
  const phone = await openShop({ path: 'login' });
  await requestCode(phone, '+55 11 98765-4321');
  await phone.goBack();
  await phone.waitUntilGone({ testID: 'verification-code-input' });
  await requestCode(phone, '+55 11 98765-4321');
  await enterCode(phone, sentCode(server));
  await phone.find('Completar perfil');
  await phone.goBack();
  await completeProfile(phone);
  await phone.find('Início');
});

test('Android signs in with the code that it reads by itself', async ({
  os,
  server,
  openShop,
  skip,
}) => {
  skip(os !== 'android');
  await control(server, 'set-code-retrieval', { isOn: true });
  const phone = await openShop({ path: 'login' });
  await phone.find('+55');
  await phone.type({ testID: 'phone-number-input' }, '11912345678');
  await phone.tap('Continuar');
  await phone.find('Início');
});
