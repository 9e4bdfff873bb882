import { expect } from 'vitest';
import { test } from './journey.ts';

test('the reminder on home leads to the plus assortment', async ({ openShop }) => {
  const phone = await openShop({
    customer: 'Ana',
    storage: { numberOfColdStartsSinceTovuPlusNotification: 0 },
  });
  // A card around a button is no second stop for a keyboard.
  const card = await phone.find({ testID: 'plus-selection-button' });
  expect(card.props.focusable).toBe(false);
  await phone.tap({ role: 'button', name: 'Economizar no SuperTovu' });
  await phone.waitUntilGone('Selecione uma opção');
  await phone.find({ role: 'button', name: 'Agendado' });
  await phone.tap({ role: 'button', name: 'Entendi!' });
  await phone.find({ testID: 'egg-banner-carousel' });
});
