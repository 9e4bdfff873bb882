import { act, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { selectCheckoutPaymentMethod } from '@/checkout/state/checkoutSelectors';
import { cardEncryptionBridge } from '@/platform/payments/cardEncryptionBridge';
import type { EncryptedCardDetails } from '@/platform/payments/paymentTypes';
import { logOutUser } from '@/session/logOutUser';
import { doubleTap, fill, isEnabled, press } from '@/testing/formActions';
import { openCheckout } from '@/testing/openCheckout';
import { renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { EXAMPLE_CPF, REFUSED_HOLDER } from '../../../../server/seeds/testCards.ts';
import { AddCardScreen } from './AddCardScreen';

const WRONG_NUMBER = 'Please enter a valid card number';
const FAILURE = 'Unable to add card. Please try again later!';
const card = {
  'Card Number': '4111111111111111',
  'Expiry Date': '1240',
  CVV: '737',
  'Cardholder Name': 'Ana Souza',
  'CPF ID': EXAMPLE_CPF,
};

async function fillForm(changes: Partial<typeof card> = {}, isVoucherCard = false) {
  const shop = await openCheckout();
  const app = await renderWithApp(<AddCardScreen />, {
    store: shop.store,
    params: { isVoucherCard },
  });
  for (const [name, text] of Object.entries({ ...card, ...changes })) await fill(name, text);
  return { ...shop, ...app };
}

it('stores the card once on a double press, encrypted, and chooses it', async () => {
  const { variablesOf, openRoutes, store } = await fillForm({ 'Cardholder Name': 'Ana Souza ' });
  await doubleTap('Confirm');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));

  const requests = variablesOf('AddPaymentMethod');
  expect(requests).toHaveLength(1);
  expect(JSON.stringify(requests)).toContain(`"${EXAMPLE_CPF}"`);
  expect(JSON.stringify(requests)).toContain('"Ana Souza"');
  expect(JSON.stringify(requests)).not.toMatch(/4111 ?1111/);
  expect(selectCheckoutPaymentMethod(store.getState())?.secondaryLabel).toBe('*1111');
});

it.each([
  ['a card without expiry', { 'Expiry Date': '' }, false],
  ['a voucher card with half an expiry', { 'Expiry Date': '12' }, true],
  ['an American Express card with three digits', { 'Card Number': '370000000000002' }, false],
  ['a name of blanks', { 'Cardholder Name': '  ' }, false],
  ['a wrong CPF', { 'CPF ID': '52998224724' }, false],
])('cannot confirm %s', async (_, changes, isVoucherCard) => {
  await fillForm(changes, isVoucherCard);
  expect(isEnabled('Confirm')).toBe(false);
});

it('moves the focus on from each field that is complete', async () => {
  await renderWithApp(<AddCardScreen />);
  const focused = [];
  for (const [name, text] of [
    ['Card Number', '4111'],
    ['Card Number', '4111111111111111'],
    ['Expiry Date', '01/20'],
    ['Expiry Date', '12/40'],
    ['CVV', '737'],
  ] as const) {
    await fill(name, text);
    focused.push(document.activeElement?.getAttribute('data-testid'));
  }
  expect(focused).toEqual(
    ['number', 'expiry', 'expiry', 'code', 'holder'].map((field) => `card-${field}-input`),
  );
});

it('calls a number wrong only once its field has been left', async () => {
  await renderWithApp(<AddCardScreen />);
  await fill('Card Number', '4111');
  expect(screen.queryByText(WRONG_NUMBER)).toBeNull();
  act(() => screen.getByLabelText('Expiry Date').focus());
  screen.getByText(WRONG_NUMBER);
});

it('sends a voucher card without expiry', async () => {
  const { variablesOf, openRoutes } = await fillForm({ 'Expiry Date': '' }, true);
  await press('Confirm');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(JSON.stringify(variablesOf('AddPaymentMethod'))).not.toContain('Expiry');
});

it('shows a refusal until the next edit, and can then try again', async () => {
  const { openRoutes } = await fillForm({ 'Cardholder Name': REFUSED_HOLDER });
  await press('Confirm');
  await screen.findByText(FAILURE);
  await fill('Cardholder Name', 'Ana Souza');
  expect(screen.queryByText(FAILURE)).toBeNull();
  await press('Confirm');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
});

it('says so when the card cannot be encrypted', async () => {
  const { interceptAll, variablesOf } = await fillForm();
  interceptAll();
  await press('Confirm');
  await screen.findByText(FAILURE);
  expect(variablesOf('AddPaymentMethod')).toEqual([]);
  expect(isEnabled('Confirm')).toBe(true);
});

it('stores no card for the next customer when the encryption outlasts a sign-out', async () => {
  const { world, store, variablesOf } = await fillForm();
  const encryption = Promise.withResolvers<EncryptedCardDetails>();
  vi.spyOn(cardEncryptionBridge, 'encryptCard').mockReturnValueOnce(encryption.promise);
  await press('Confirm');
  await act(async () => {
    logOutUser();
    await signIn(world, store, 'Bruno');
  });
  const encrypted = { cardNumber: 'a', expiryMonth: 'b', expiryYear: 'c', securityCode: 'd' };
  encryption.resolve(encrypted);
  await waitFor(() => expect(isEnabled('Confirm')).toBe(true));
  expect(variablesOf('AddPaymentMethod')).toEqual([]);
});
