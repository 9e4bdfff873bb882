import { test } from './journey.ts';

test('a customer opens a category, picks another, and searches', async ({ openShop }) => {
  const phone = await openShop();
  await phone.tap('Categorias');
  await phone.tap('Padaria');
  await phone.find('PADARIA');

  await phone.tap({ testID: 'category-row-bakery' });
  await phone.tap({ testID: 'category-row-dairy' });
  await phone.find('LATICÍNIOS E OVOS');

  await phone.tap('Busca');
  await phone.type({ testID: 'search-bar-input' }, 'girassol', { submit: true });
  await phone.find('Girassóis');
});
