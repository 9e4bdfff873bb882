import { control } from '../shop.ts';
import { test } from './journey.ts';

test('a new customer mistypes the code, corrects it and completes a profile', async ({
  server,
  openShop,
  expectedErrors,
}) => {
  expectedErrors.push(/Otp confirmation could not be completed/);
  const phone = await openShop({ path: 'login' });
  await phone.tap({ testID: 'country-code-button' });
  await phone.tap('Brasil(+55)');
  await phone.type({ testID: 'phone-number-input' }, '11987654321');
  await phone.tap('Continuar');
  await phone.find('Digite o código de verificação');

  const code = server.world.textMessages.at(-1)?.code ?? '';
  await phone.type({ testID: 'verification-code-input' }, code === '000000' ? '000001' : '000000');
  await phone.find('Código incorreto. Tente novamente');
  await phone.type({ testID: 'verification-code-input' }, code);

  await phone.type({ name: 'Nome', component: /TextInput/ }, 'Lia');
  await phone.type({ name: 'Sobrenome', component: /TextInput/ }, 'Souza');
  await phone.type({ name: 'E-mail', component: /TextInput/ }, 'lia@example.com');
  await phone.tap({ role: 'checkbox', name: /Ao criar uma conta/ });
  await phone.tap('Concluir');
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
