import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { PowerUserScreen } from './PowerUserScreen';

test('picking a hub moves the app to its address, currency and API', async () => {
  const { store } = await openShop();
  const { apiUrl } = store.getState().hub;
  await renderWithApp(<PowerUserScreen />, { store });
  fireEvent.click(await screen.findByText('Hub:'));
  const [mexicanHub] = await screen.findAllByText(/^hub-mx/);
  fireEvent.click(mexicanHub ?? document.body);

  await screen.findByText('Currency Code: MXN');
  const { hub } = store.getState();
  expect(hub.apiUrl).not.toBe(apiUrl);
  expect(hub.deliveryAddress).toMatchObject({ countryCode: 'MX' });
});
