import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { AssortmentType, type HubState } from '../schemaEnums.generated';
import { setFeatureFlags } from '../session/sessionSlice';
import { useStoreHourMessage } from './deliveryModes';

const closed = 'We’re currently closed. Please see store hours in the Menu, or click here.';
const schedule = 'The store is closed at the moment, but you can schedule your order.';
const { Core, Plus } = AssortmentType;

interface Case {
  state?: HubState;
  assortment?: AssortmentType;
  core?: string;
  isPlusOffered?: boolean;
  message: string;
  isToastDisabled?: boolean;
}

test.each<Case>([
  { core: 'SCHEDULED_ONLY', message: '' },
  { state: 'OPEN', core: 'INSTANT', message: '' },
  { state: 'OPEN', core: 'SCHEDULED_ONLY', message: schedule, isToastDisabled: true },
  { state: 'OPEN', core: 'SCHEDULED_ONLY', assortment: Plus, message: '' },
  { state: 'CLOSED', core: 'INSTANT', message: closed },
  { state: 'CLOSED', message: closed },
  { state: 'CLOSED', core: 'INSTANT_OR_SCHEDULED', message: schedule },
  { state: 'CLOSED', core: 'INSTANT_OR_SCHEDULED', assortment: Plus, message: closed },
  { state: 'CLOSED', core: 'INSTANT', assortment: Plus, isPlusOffered: true, message: '' },
])('store hours: $state, $core, $assortment', async (given) => {
  const { state, core, assortment = Core, isPlusOffered = false } = given;
  const { result } = await renderHookWithApp(useStoreHourMessage, {
    state: {
      hub: { currentAssortment: assortment, hubEta: state && { state } },
      session: {
        featureFlags: {
          tovuPlusV1: { isEnabled: isPlusOffered },
          deliveryMode: { isEnabled: false, metadata: core ? { deliveryMode: core } : undefined },
          deliveryModePlus: { isEnabled: false, metadata: { deliveryModePlus: 'SCHEDULED_ONLY' } },
        },
      },
    },
  });
  expect(result.current).toEqual({
    storeHourMessage: given.message,
    storeHourMessageToastDisabled: given.isToastDisabled ?? false,
  });
});

test('store hours: nothing is said of a closed store while its settings load', async () => {
  const { result, store } = await renderHookWithApp(useStoreHourMessage, {
    state: { hub: { hubEta: { state: 'CLOSED' } } },
  });
  expect(result.current.storeHourMessage).toBe('');
  const deliveryMode = { isEnabled: true, metadata: { deliveryMode: 'INSTANT_OR_SCHEDULED' } };
  act(() => void store.dispatch(setFeatureFlags({ deliveryMode })));
  expect(result.current.storeHourMessage).toBe(schedule);
});
