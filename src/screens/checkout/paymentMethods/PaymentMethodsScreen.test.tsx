import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { getAvailablePaymentMethods } from '@/checkout/payments/paymentMethodActions';
import { clearCheckoutState } from '@/checkout/state/checkoutActions';
import { CheckoutStatuses, PaymentMethodType } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutPaymentMethod,
  selectCheckoutPaymentMethodCvv,
  selectHasSavedCardsLoadFailed,
} from '@/checkout/state/checkoutSelectors';
import { clearRecordedCalls } from '@/platform/browser/recorder';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { doubleTap, fill, isEnabled, press } from '@/testing/formActions';
import { openCart, openCheckout } from '@/testing/openCheckout';
import { renderWithApp } from '@/testing/renderWithApp';
import { tracked } from '@/testing/tracked';
import { EXAMPLE_CPF } from '../../../../server/seeds/testCards.ts';
import { AddCardScreen } from '../addCard/AddCardScreen';
import { PaymentMethodRowContainer } from './PaymentMethodRowContainer';
import { PaymentMethodsScreen } from './PaymentMethodsScreen';

const SELECT = 'Use this payment method';

async function open() {
  const shop = await openCheckout();
  shop.store.dispatch(updateFeatureFlags({ enableDeleteCard: { isEnabled: true } }));
  const app = await renderWithApp(<PaymentMethodsScreen />, {
    store: shop.store,
    screens: { AddCardScreen },
  });
  await screen.findByRole('radio', { name: 'PIX', checked: true });
  return { ...shop, ...app };
}

const codeOf = (digits: string) =>
  screen.getByRole('textbox', { name: RegExp(`^CVV, .* \\*${digits}$`) });
const typeCode = (digits: string, value: string) =>
  fireEvent.change(codeOf(digits), { target: { value } });

async function deleteFirstCard() {
  fireEvent.click(screen.getByRole('radio', { name: /4242/ }));
  fireEvent.click(screen.getAllByRole('button', { name: /^Options for/ })[0] as HTMLElement);
  await press('Delete card');
  await screen.findByText('Do you want to delete the Visa card ending in *4242');
  fireEvent.click(screen.getByTestId('right-modal-btn'));
}

it('says that the saved cards could not be loaded, and tries again', async () => {
  const { store, control, createOrder, hook } = await openCart();
  control('add-fault', { kind: 'graphql-error', operation: 'getPaymentMethods' });
  await createOrder();
  hook.unmount();
  await renderWithApp(<PaymentMethodsScreen />, { store });
  await screen.findByText("We couldn't load your saved cards");
  await press('Try Again');
  await screen.findByRole('radio', { name: /4242/ });
  expect(screen.queryByText(/saved cards/)).toBeNull();
});

it('says nothing about the saved cards that it shows while they are loaded again', async () => {
  const { store, control } = await open();
  control('add-fault', { kind: 'graphql-error', operation: 'getPaymentMethods' });
  const status = CheckoutStatuses.SAVED_CARDS_LOADING;
  const reload = act(() => store.dispatch(getAvailablePaymentMethods({ status })));
  expect(screen.queryByRole('progressbar')).toBeNull();
  await reload;
  expect(selectHasSavedCardsLoadFailed(store.getState())).toBe(true);
  expect(screen.queryByText(/saved cards/)).toBeNull();
});

it('keeps a code for each card, and confirms only a complete one', async () => {
  const { store, openRoutes } = await open();
  typeCode('4242', '737');
  typeCode('5100', '12');
  screen.getByRole('radio', { name: /5100/, checked: true });
  await press(SELECT);
  expect(selectCheckoutPaymentMethodCvv(store.getState())).toBeUndefined();

  fireEvent.click(screen.getByRole('radio', { name: /4242/ }));
  clearRecordedCalls();
  await doubleTap(SELECT);
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(tracked('trackCheckoutPaymentMethodSelected')).toHaveLength(1);
  expect(selectCheckoutPaymentMethod(store.getState())?.secondaryLabel).toBe('*4242');
  expect(selectCheckoutPaymentMethodCvv(store.getState())).toBe('737');
});

it('keeps the choice while the focus passes the code fields, and leads to a missing code', async () => {
  const { store, openRoutes } = await open();
  const [firstCode, secondCode] = [codeOf('4242'), codeOf('5100')];
  firstCode.focus();
  secondCode.focus();
  screen.getByRole('radio', { name: 'PIX', checked: true });

  fireEvent.click(firstCode);
  screen.getByRole('radio', { name: /4242/, checked: true });
  secondCode.focus();
  await press(SELECT);
  expect(document.activeElement).toBe(firstCode);
  expect(selectCheckoutPaymentMethod(store.getState())).toBeUndefined();
  expect(openRoutes()).toHaveLength(2);
});

it.each([
  ['chooses the card that is added over it', false, '*1111'],
  [
    'lists a card whose form was closed while it was being saved, and keeps the choice',
    true,
    '*4242',
  ],
])('%s', async (_case, isFormClosed, chosen) => {
  const { store, intercept } = await open();
  typeCode('4242', '737');
  await press('Add new payment method');
  await fill('Card Number', '5555444433331111');
  await fill('Expiry Date', '0345');
  await fill('CVV', '737');
  await fill('Cardholder Name', 'Ana');
  await fill('CPF ID', EXAMPLE_CPF);
  const response = Promise.withResolvers<void>();
  intercept('AddPaymentMethod', async (_operation, forward) => {
    await response.promise;
    return forward();
  });
  await press('Confirm');
  if (isFormClosed) await press('Back');
  response.resolve();
  await screen.findByRole('radio', { name: /1111/, checked: !isFormClosed });
  await press(SELECT);
  expect(selectCheckoutPaymentMethod(store.getState())?.secondaryLabel).toBe(chosen);
});

it('clears the choice when the chosen card is deleted', async () => {
  await open();
  await deleteFirstCard();
  await screen.findByText('Card successfully deleted!');
  await waitFor(() => expect(screen.queryByText('*4242')).toBeNull());
  expect(isEnabled(SELECT)).toBe(false);
});

it('keeps the card and the choice when the deletion fails', async () => {
  const { interceptAll } = await open();
  interceptAll(async () => Response.json({ data: { deleteStoredCard: null } }));
  await deleteFirstCard();
  await screen.findByText(/^We encountered an issue while deleting/);
  expect(screen.getByRole('radio', { name: /4242/ }).getAttribute('aria-checked')).toBe('true');
});

it('offers only to add a card while there is no method', async () => {
  const { store } = await openCheckout();
  store.dispatch(clearCheckoutState());
  const { navigations } = await renderWithApp(<PaymentMethodsScreen />, { store });
  await press('Add meal voucher');
  expect(screen.queryByText(SELECT)).toBeNull();
  expect(navigations).toEqual([{ name: 'AddCardScreen', params: { isVoucherCard: true } }]);
});

it('lets an unusable card be chosen neither by a press nor through its security code', async () => {
  const choose = vi.fn<() => void>();
  await renderWithApp(
    <PaymentMethodRowContainer
      item={{
        id: '1',
        type: PaymentMethodType.CARD,
        label: 'Visa',
        trackingLabel: 'Visa',
        isUsable: false,
        needSecurityCode: true,
      }}
      isSelected={false}
      isDeleteCardEnabled={false}
      onPaymentMethodPress={choose}
      getCvv={() => ''}
      onCvvInputChange={vi.fn<() => void>()}
      setSelectedCardToDelete={vi.fn<() => void>()}
    />,
  );
  fireEvent.click(screen.getByRole('radio', { name: 'Visa' }));
  expect(choose).not.toHaveBeenCalled();
  expect(screen.queryByRole('textbox')).toBeNull();
});
