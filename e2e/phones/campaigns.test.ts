import { homeCampaignId } from '../../server/testing/campaigns.ts';
import { test } from './journey.ts';

test('a customer opens the campaign at the top of the feed', async ({ openShop }) => {
  const phone = await openShop({ customer: 'Ana' });
  await phone.tap('EXPLORAR');
  await phone.find({ testID: 'egg-banner-shape' });
});

test('a link opens a recipe, and its ingredients go into the cart', async ({
  openShop,
  server,
}) => {
  const id = homeCampaignId(server.world, 'Macarrão à bolonhesa');
  const phone = await openShop({ customer: 'Ana', path: `widgets/${id}` });
  await phone.find('6 ingredientes');
  await phone.tap('Adicionar tudo ao carrinho');
  await phone.find('7');
});
