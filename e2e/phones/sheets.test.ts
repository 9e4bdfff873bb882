import { test } from './journey.ts';
import { openStaffMenu } from './steps.ts';

test('a customer suggests a product in a sheet, and a sheet with tabs opens', async ({
  openShop,
}) => {
  const phone = await openShop();
  await openStaffMenu(phone);
  await phone.tap('Playground');

  await phone.tap('Product request');
  await phone.type({ testID: 'product-request-input' }, 'Leite de aveia');
  await phone.tap('Enviar sugestão');
  await phone.waitUntilGone('Sugira novos produtos');

  await phone.tap('Tabs sheet');
  await phone.find('Item 1');
});
