import { act, screen, waitFor } from '@testing-library/react';
import type { ReactElement } from 'react';
import { describe, expect, it } from 'vitest';
import { updateCheckoutOrderDetails } from '@/checkout/state/checkoutActions';
import {
  selectAppliedTip,
  selectCheckoutOrderDetails,
  selectCheckoutTaxDetails,
} from '@/checkout/state/checkoutSelectors';
import { selectCheckoutDefaultDeliveryNotes } from '@/checkout/state/derivedSelectors';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { selectUserBirthDate } from '@/state/user/userSelectors';
import { doubleTap, fill, isEnabled, press } from '@/testing/formActions';
import { openCheckout } from '@/testing/openCheckout';
import { renderWithApp } from '@/testing/renderWithApp';
import { CheckoutAgeConfirmationDialog } from './checkoutAgeConfirmation/CheckoutAgeConfirmationDialog';
import { CheckoutDeliveryAddressScreen } from './checkoutDeliveryAddress/CheckoutDeliveryAddressScreen';
import { CustomTipInputScreen } from './customTipInput/CustomTipInputScreen';
import { IdentificationInformationScreen } from './identificationInformation/IdentificationInformationScreen';

const TIP = 'What amount would you like to contribute?';
const FAILURE = 'Something went wrong, please try again.';

async function open(sheet: ReactElement, customer = 'Ana') {
  const shop = await openCheckout({ customer });
  const app = await renderWithApp(sheet, { store: shop.store, screens: { Other: () => null } });
  const closed = () => waitFor(() => expect(app.openRoutes()).toEqual(['ScreenBelow']));
  return { ...shop, ...app, closed };
}

describe.each([
  {
    Sheet: CheckoutDeliveryAddressScreen,
    operation: 'AddAttributes',
    field: 'Rider Notes',
    typed: ' Ring twice ',
    select: selectCheckoutDefaultDeliveryNotes,
    saved: expect.objectContaining({ defaultRiderNote: 'Ring twice' }),
  },
  {
    Sheet: IdentificationInformationScreen,
    operation: 'UpdateTaxDetails',
    field: 'ID Number',
    typed: '52998224725',
    select: selectCheckoutTaxDetails,
    saved: expect.objectContaining({ identificationData: '529.982.247-25' }),
  },
  {
    Sheet: CustomTipInputScreen,
    operation: 'SetTip',
    field: TIP,
    typed: '5,',
    select: selectAppliedTip,
    saved: '5.00',
  },
  {
    Sheet: CheckoutAgeConfirmationDialog,
    operation: 'UpdateUser',
    field: 'Birth date',
    typed: '12/03/1990',
    select: selectUserBirthDate,
    saved: '12/03/1990',
  },
])('the form that sends $operation', ({ Sheet, operation, field, typed, select, saved }) => {
  it('stays open after a failure, then saves once on a double tap', async () => {
    const { intercept, variablesOf, store, closed } = await open(<Sheet />);
    const recover = intercept(operation, () => Response.json({ errors: [{ message: 'Busy' }] }));
    await fill(field, typed);
    await press('Confirm');
    await waitFor(() => expect(variablesOf(operation)).toHaveLength(1));
    await waitFor(() => expect(isEnabled('Confirm')).toBe(true));
    expect(screen.queryByRole('alert')?.textContent).toBe(FAILURE);

    recover();
    await doubleTap('Confirm');
    await closed();
    expect(variablesOf(operation)).toHaveLength(2);
    expect(select(store.getState())).toEqual(saved);
  });

  it('closes no other screen when the response comes after it was closed', async () => {
    const { intercept, store, closed, openRoutes } = await open(<Sheet />);
    const response = Promise.withResolvers<void>();
    intercept(operation, (_, forward) => response.promise.then(forward));
    await fill(field, typed);
    await press('Confirm');
    await press('Close');
    await closed();
    act(() => navigationRef.navigate('Other' as never));
    response.resolve();
    await waitFor(() => expect(select(store.getState())).toEqual(saved));
    expect(openRoutes()).toEqual(['ScreenBelow', 'Other']);
  });
});

it('sends nothing by a press that meets the sheet while it closes', async () => {
  const { variablesOf, closed } = await open(<CustomTipInputScreen />);
  await fill(TIP, '5');
  const button = screen.getByRole('button', { name: 'Confirm' });
  act(() => {
    navigationRef.goBack();
    button.click();
  });
  await closed();
  expect(variablesOf('SetTip')).toEqual([]);
});

it('takes only what can become a tip, with a comma', async () => {
  await open(<CustomTipInputScreen />);
  const shown = [];
  for (const typed of ['.', '12.', '12,,', '12,50', '12,501', '1250']) {
    shown.push(((await fill(TIP, typed)) as HTMLInputElement).value);
  }
  expect(shown).toEqual(['', '12,', '12,', '12,50', '12,50', '1250']);
});

it.each(['', '5299822472', '11111111111'])('does not send the CPF "%s"', async (cpf) => {
  const { variablesOf } = await open(<IdentificationInformationScreen />);
  await fill('ID Number', cpf);
  await press('Confirm');
  await screen.findByText('Invalid ID. Please try again.');
  await fill('ID Number', '5');
  expect(screen.queryByText('Invalid ID. Please try again.')).toBeNull();
  expect(variablesOf('UpdateTaxDetails')).toEqual([]);
});

it('lets letters be typed when the order names a passport', async () => {
  const { store } = await openCheckout();
  const order = selectCheckoutOrderDetails(store.getState());
  const taxDetails = { idType: 'passport', identificationData: 'AB123' };
  store.dispatch(updateCheckoutOrderDetails({ ...order, taxDetails } as NonNullable<typeof order>));
  await renderWithApp(<IdentificationInformationScreen />, { store });
  const field = await fill('ID Number', 'AB1234');
  expect(field).toHaveProperty('value', 'AB1234');
  expect(field.getAttribute('inputmode')).not.toBe('numeric');
});

it('refuses an impossible birth date, and tells a minor so even after "Learn More"', async () => {
  const { closed } = await open(<CheckoutAgeConfirmationDialog />, 'Clara');
  await fill('Birth date', '31/02/1990');
  screen.getByText('Invalid birth date');
  expect(isEnabled('Confirm')).toBe(false);

  await fill('Birth date', `01/01/${new Date().getFullYear() - 17}`);
  await press('Confirm');
  await screen.findByText('Oops, it looks like you are under 18.');
  await press('Learn More');
  screen.getByText(/^At Tovu, we are committed/);
  await press('Got it');
  screen.getByText('Oops, it looks like you are under 18.');
  await press('Got it');
  await closed();
});
