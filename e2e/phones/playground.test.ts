import { test } from './journey.ts';

test('the staff fills in a form and searches the icons in the playground', async ({ openApp }) => {
  const phone = await openApp();
  await phone.tap('Escolher uma loja');
  await phone.tap('Playground');

  await phone.tap({ role: 'checkbox', testID: 'playground-terms', checked: true });
  await phone.find({ testID: 'playground-terms', checked: false });

  await phone.tap({ role: 'tab', name: 'Icons' });
  await phone.find('chevron-right');
  await phone.type({ role: 'textbox' }, 'cart');
  await phone.waitUntilGone('chevron-right');
  await phone.find('empty-cart-icon');
});
