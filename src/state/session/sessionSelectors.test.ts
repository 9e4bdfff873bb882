import { expect, test } from 'vitest';
import { setupStore } from '@/app/store';
import { createStore } from '@/testing/createStore';
import { countries } from '../../../server/seeds/countries.ts';
import { DeliveryModes, type FeatureFlags } from '../flags/featureFlags';
import { updateCurrentAssortment, updateHubState } from '../hub/hubSlice';
import { AssortmentType } from '../schemaEnums.generated';
import {
  selectAssortmentsEnabled,
  selectCurrentDeliveryMode,
  selectDisableAdjustCheckoutEvents,
  selectIsTovuPlusV1Enabled,
  selectSelectedCountry,
} from './sessionSelectors';
import {
  setAntiFraudSessionId,
  setFeatureFlags,
  setSelectedCountry,
  updateFeatureFlags,
} from './sessionSlice';

const on = { isEnabled: true };
const off = { isEnabled: false };

test.each<[string, FeatureFlags, AssortmentType[]]>([
  ['the defaults', {}, ['CORE']],
  ['both on', { tovuPlusV1: on }, ['CORE', 'PLUS']],
  ['core off', { tovuPlusV1: on, showCoreAssortment: off }, ['PLUS']],
  ['both off', { showCoreAssortment: off }, []],
])('assortments on offer: %s', (_case, flags, expected) => {
  const store = setupStore();
  store.dispatch(updateFeatureFlags(flags));
  expect(selectAssortmentsEnabled(store.getState())).toEqual(expected);
});

test('a missing setting falls back to a fixed value', () => {
  const store = setupStore();
  store.dispatch(setFeatureFlags({}));
  expect(selectIsTovuPlusV1Enabled(store.getState())).toBe(false);
  expect(selectDisableAdjustCheckoutEvents(store.getState())).toBe(true);
});

test('an updated setting is replaced whole; the others stay', () => {
  const store = setupStore();
  const { deliveryModePlus } = store.getState().session.featureFlags;
  store.dispatch(updateFeatureFlags({ deliveryMode: on }));
  expect(store.getState().session.featureFlags).toMatchObject({ deliveryModePlus });
  expect(store.getState().session.featureFlags.deliveryMode).toEqual(on);
});

test('the delivery mode never falls back to that of the other assortment', () => {
  const store = setupStore();
  const scheduledOnly = { deliveryMode: DeliveryModes.SCHEDULED_ONLY };
  store.dispatch(setFeatureFlags({ deliveryMode: { isEnabled: false, metadata: scheduledOnly } }));
  expect(selectCurrentDeliveryMode(store.getState())).toBe(DeliveryModes.SCHEDULED_ONLY);

  store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
  expect(selectCurrentDeliveryMode(store.getState())).toBeUndefined();
});

test('an empty anti-fraud identifier keeps the previous one', () => {
  const store = setupStore();
  store.dispatch(setAntiFraudSessionId('profiled'));
  store.dispatch(setAntiFraudSessionId(''));
  expect(store.getState().session.antiFraudSessionId).toBe('profiled');
});

test("phone numbers are from the address's country, until the customer chooses another", () => {
  const offered = countries.map((country) => ({ ...country, flag: '' }));
  const store = createStore({ session: { countries: offered } });
  const moveTo = (countryCode: string) => {
    store.dispatch(updateHubState({ deliveryAddress: { countryCode } }));
    return selectSelectedCountry(store.getState()).isoCode;
  };
  expect(['AR', 'BR', 'MX'].map(moveTo)).toEqual(['', 'BR', 'MX']);
  const colombia = offered.find(({ isoCode }) => isoCode === 'CO');
  if (colombia) store.dispatch(setSelectedCountry(colombia));
  expect(moveTo('BR')).toBe('CO');
});
