import { test } from './journey.ts';

test('the reminder on home leads to the plus assortment', async ({ openShop }) => {
  const phone = await openShop({
    customer: 'Ana',
    storage: { numberOfColdStartsSinceTovuPlusNotification: 0 },
  });
  await phone.tap({ role: 'button', name: 'Economizar com SuperTovu' });
  await phone.waitUntilGone('Selecione uma opção');
  await phone.find({ role: 'button', name: 'Agendado' });
  await phone.tap({ role: 'button', name: 'Entendi!' });
  await phone.find({ testID: 'egg-banner-carousel' });
});
