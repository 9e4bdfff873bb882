import { test } from './journey.ts';
import { openStaffMenu } from './steps.ts';

test('the staff fills in a form and searches the icons in the playground', async ({ openShop }) => {
  const phone = await openShop();
  await openStaffMenu(phone);
  await phone.tap('Playground');

  await phone.tap({ role: 'checkbox', testID: 'playground-terms', checked: true });
  await phone.find({ testID: 'playground-terms', checked: false });

  await phone.tap({ role: 'tab', name: 'Icons' });
  await phone.find('chevron-right');
  await phone.type({ role: 'textbox' }, 'cart');
  await phone.waitUntilGone('chevron-right');
  await phone.find('empty-cart-icon');
});
