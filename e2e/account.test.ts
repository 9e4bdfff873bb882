import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openSession } from '../server/testing/customers.ts';
import { placeOrder } from '../server/testing/orders.ts';
import { test } from './journey.ts';
import { control } from './shop.ts';
import { button, openTab, press, see } from './steps.ts';

async function closeSheet(phone: Page) {
  const sheet = phone.getByTestId('dismissable-modal-bottom-sheet-container');
  await sheet.getByRole('button', { name: 'Fechar' }).first().click();
  await sheet.waitFor({ state: 'detached' });
}

test('a customer earns points, shares a code and signs out without leaving a trace', async ({
  server,
  openShop,
  phone,
}) => {
  const { person } = openSession(server.world, 'Ana');
  const order = placeOrder(server.world, person.id);
  await openShop({ customer: 'Ana', os: 'ios', path: 'profile' });
  await see(phone, 'Saldo: 1250');

  while (order.stage !== 'delivered') await control(server, 'move-order', { orderId: order.id });
  expect(person.points).toBeGreaterThan(1250);
  await press(phone, 'Configurações da conta');
  await expect.poll(() => phone.getByLabel('Tipo de documento').inputValue()).toBe('CPF');
  await press(phone, 'Voltar');
  await see(phone, `Saldo: ${person.points}`);

  await press(phone, 'Ver mais');
  await press(phone, 'Copiar código');
  await see(phone, 'Copiado!');
  await press(phone, 'Compartilhar');
  await see(phone, /Use meu código TVA2B3C4 .*deep_link_value=referalCode/);
  await press(phone, 'Cancelar');
  await closeSheet(phone);

  await openTab(phone, /Pedidos/);
  await see(phone, /Entregue/);
  await openTab(phone, /Menu/);
  await press(phone, 'Sair');
  await phone.getByTestId('left-modal-btn').click();
  await phone.getByRole('tab', { name: /Início/, selected: true }).waitFor();
  await openTab(phone, /Menu/);
  // In view, although the customer has left the menu at its end.
  expect((await button(phone, 'Cadastrar / Entrar').boundingBox())?.y).toBeGreaterThan(0);

  const personal = /Ribeiro|ribeiro@|91234-?5678|52998224725|TVA2B3C4|Entregue/;
  // Hidden tabs are part of the page's text too.
  await expect.poll(() => phone.locator('body').textContent()).not.toMatch(personal);
  await expect.poll(() => phone.evaluate(() => JSON.stringify(localStorage))).not.toMatch(personal);
});

test('a customer corrects their name and then deletes the account', async ({
  server,
  openShop,
  phone,
}) => {
  const { person } = openSession(server.world, 'Bruno');
  await phone.setViewportSize({ width: 320, height: 568 });
  await openShop({ customer: 'Bruno', path: 'profile' });
  await press(phone, 'Configurações da conta');
  await press(phone, 'Editar: Data de nascimento');
  const birthDate = phone.getByLabel('Data de nascimento', { exact: true });
  const save = phone.getByRole('button', { name: 'Salvar' });
  const roomBelow = async () => {
    const [field, button] = await Promise.all([birthDate.boundingBox(), save.boundingBox()]);
    return field && button && button.y - (field.y + field.height);
  };
  await expect.poll(roomBelow).toBeGreaterThan(0);
  await press(phone, 'Editar: Sobrenome');
  await phone.getByTestId('last-name-input').fill('Tavares');
  await press(phone, 'Salvar');
  await see(phone, 'Perfil atualizado com sucesso');
  await press(phone, 'Voltar');
  await see(phone, 'Bruno Tavares');

  await press(phone, 'Configurações da conta');
  await press(phone, 'Excluir conta');
  await press(phone, /^Excluir$/);
  await see(phone, 'Cadastrar / Entrar');
  expect(person.accountStatus).toBe('DISABLED');
  const stored = () => phone.evaluate(() => JSON.parse(localStorage.getItem('appData') ?? '{}'));
  await expect.poll(stored).toMatchObject({ deliveryAddress: {} });
  expect(JSON.stringify(await stored())).not.toContain('Augusta');
  await openTab(phone, /Início/);
  await see(phone, 'Confirmar no mapa');
});

test('a customer answers the survey on the home screen', async ({ openShop, phone }) => {
  const survey = phone.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('GetCurrentUserSurvey')),
  );
  await openShop({ customer: 'Ana' });
  await survey;
  // One that is late takes its room while home is out of sight.
  await openTab(phone, /Pedidos/);
  await openTab(phone, /Início/);
  await press(phone, 'O que é isso?');
  await see(phone, 'Como meus dados serão usados?');
  await closeSheet(phone);

  for (const name of ['Só para mim', 'Quase nunca', 'Gato']) {
    await phone.getByRole('radio', { name }).click();
  }
  await see(phone, /Obrigad/);
  await phone.getByTestId('progressive-profiling-widget').waitFor({ state: 'detached' });
});

test('a guest reads the legal pages and the store hours, and switches to English', async ({
  openShop,
  phone,
}) => {
  await openShop({ path: 'profile' });
  for (const [link, text] of [
    ['Termos de Uso', '1. Sua conta'],
    ['Política de Privacidade', 'O que coletamos'],
    ['Horário de funcionamento', 'Segunda-feira:'],
  ] as const) {
    await press(phone, link);
    await see(phone, text);
    await closeSheet(phone);
  }

  await press(phone, 'Idioma do app');
  await phone.getByRole('radio', { name: 'English (US)' }).click();
  await press(phone, 'Confirmar');
  await see(phone, 'Quick links');
  await phone.reload();
  await phone.getByRole('tab', { name: 'Home' }).waitFor();
});

test('a customer reaches support, notifications and SuperTovu from the menu', async ({
  openShop,
  phone,
}) => {
  // Ana's delivered order may ask for its rating by now.
  await openShop({ customer: 'Clara', os: 'ios', path: 'profile' });
  await press(phone, 'Atendimento');
  await see(phone, 'Como podemos ajudar?');
  await press(phone, 'Fechar');

  await press(phone, 'Notificações');
  await see(phone, 'Nenhuma novidade por enquanto.');
  await press(phone, 'Fechar');

  await press(phone, 'Mudar para o SuperTovu');
  await see(phone, 'Economizar no SuperTovu');
});

test('a visitor starts the app in Spanish from the page around it', async ({ server, phone }) => {
  await phone.setViewportSize({ width: 1280, height: 900 });
  await phone.goto(server.url);
  await phone.getByText('Español').click();
  await phone.frameLocator('iframe').getByText('Agregar dirección').waitFor();
});
