import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { createIntl } from 'react-intl';
import { expect, it } from 'vitest';
import { validateOrder } from '@/checkout/order/orderLoads';
import { setCheckoutOrderScheduledDelivery } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses, type DeliverySlot } from '@/checkout/state/checkoutRecords';
import {
  selectAvailableDeliverySlots,
  selectDeliveryTimeSlot,
} from '@/checkout/state/checkoutSelectors';
import { selectIsCheckoutLoading } from '@/checkout/state/derivedSelectors';
import { doubleTap, isEnabled, press } from '@/testing/formActions';
import { openCart, openCheckout } from '@/testing/openCheckout';
import { renderWithApp } from '@/testing/renderWithApp';
import { CheckoutScheduleDeliveryScreen } from './CheckoutScheduleDeliveryScreen';
import { getSlotsData } from './getSlotsData';
import { ScheduleDeliverySlotSection } from './ScheduleDeliverySlotSection';

const CONFIRM = 'Confirm date and time';
const intl = createIntl({ locale: 'en' });
const slot = (id: string, begin_date: string, end_date: string, remaining = 9) =>
  ({ id, begin_date, end_date, remaining, available: true }) as DeliverySlot;

it('groups slots by the day on which they begin, unsorted, and drops one without a time', () => {
  const days = getSlotsData(
    [
      slot('a', '2030-03-02T23:30', '2030-03-03T00:30'),
      slot('b', '2030-03-01T09:00', '2030-03-01T10:00'),
      slot('c', 'soon', ''),
      slot('d', '2030-03-02T08:00', '2030-03-02T09:00'),
    ],
    intl,
    '',
    0,
  );
  expect(days.map(({ dateTitle, slots }) => [dateTitle, slots.map(({ title }) => title)])).toEqual([
    ['02/03', ['23:30 - 00:30', '08:00 - 09:00']],
    ['01/03', ['09:00 - 10:00']],
  ]);
});

it('shows eight slots at a time, and counts the places of those with one to five', async () => {
  const slots = Array.from({ length: 12 }, (_, places) =>
    slot(`${places}`, '2030-03-01T09:00', '2030-03-01T10:00', places),
  );
  const options = getSlotsData(slots, intl, '', 0)[0]?.slots ?? [];
  await renderWithApp(<ScheduleDeliverySlotSection slots={options} onPress={() => undefined} />);
  const buttons = screen.getAllByRole('radio', { name: /\d:\d\d/, checked: false });
  expect(buttons).toHaveLength(8);
  expect(buttons[0]?.getAttribute('aria-disabled')).toBe('true');
  expect(screen.getAllByTestId('schedule-time-chip').map(({ textContent }) => textContent)).toEqual(
    ['1 available slot', ...[2, 3, 4, 5].map((count) => `${count} available slots`)],
  );
  await press('Show more schedules');
  expect(screen.getAllByTestId('schedule-time-button')).toHaveLength(12);
  expect(screen.queryByText('Show more schedules')).toBeNull();
});

async function openScheduledCheckout() {
  const shop = await openCheckout();
  const slotId = selectAvailableDeliverySlots(shop.store.getState()).at(-1)?.id ?? '';
  const status = CheckoutStatuses.UPDATING_DELIVERY_TYPE;
  await shop.store.dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: '', status }));
  return { ...shop, slotId };
}

it('keeps a slot of another day that was tapped before the reload responded', async () => {
  const { store, intercept, variablesOf, slotId } = await openScheduledCheckout();
  const response = Promise.withResolvers<void>();
  intercept('GetSlots', (_, forward) => response.promise.then(forward));
  const { openRoutes } = await renderWithApp(<CheckoutScheduleDeliveryScreen />, { store });

  fireEvent.click(await screen.findByRole('radio', { name: /^Tomorrow/ }));
  expect(isEnabled(CONFIRM)).toBe(false);
  fireEvent.click(screen.getAllByTestId('schedule-time-button')[0] as HTMLElement);
  await act(async () => response.resolve());
  await waitFor(() => expect(selectIsCheckoutLoading(store.getState())).toBe(false));
  await doubleTap(CONFIRM);

  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(variablesOf('SetScheduledDelivery')).toHaveLength(2);
  expect(selectDeliveryTimeSlot(store.getState())?.slotId).not.toBe(slotId);
});

it('says so when no slots could be loaded, and shows progress while it tries again', async () => {
  const { store, control, intercept, createOrder, hook } = await openCart();
  control('add-fault', { kind: 'graphql-error', operation: 'GetSlots', count: 2 });
  await createOrder();
  hook.unmount();
  await renderWithApp(<CheckoutScheduleDeliveryScreen />, { store });
  expect((await screen.findByRole('alert')).textContent).toMatch(/Something went wrong/);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

  const response = Promise.withResolvers<void>();
  intercept('GetSlots', (_, forward) => response.promise.then(forward));
  await press('Try Again');
  await screen.findByRole('progressbar');
  response.resolve();
  await screen.findAllByTestId('schedule-time-button');
  expect([screen.queryByRole('alert'), screen.queryByRole('progressbar')]).toEqual([null, null]);
});

it('loses a slot that fills up during checkout', async () => {
  const { store, control } = await openScheduledCheckout();
  control('fill-slot');
  await store.dispatch(validateOrder({ status: CheckoutStatuses.VALIDATING_CHECKOUT }));
  expect(selectDeliveryTimeSlot(store.getState())).toBeNull();
});
