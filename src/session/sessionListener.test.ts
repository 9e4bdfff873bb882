import { beforeEach, describe, expect, test, vi } from 'vitest';
import * as hubServices from '@/api/services/hub';
import { setupStore } from '@/app/store';
import { addToCart, setCart } from '@/cart/cartSlice';
import * as cartSwap from '@/cart/sync/cartSwap';
import { selectChosenAssortment, selectHubId } from '@/state/hub/hubSelectors';
import { holdHub, releaseHub, updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { setIsHubIdValid, updateFeatureFlags } from '@/state/session/sessionSlice';

const { Core, Plus } = AssortmentType;
const on = { isEnabled: true };
const off = { isEnabled: false };
const inCore = { beans: [{}] };
const inPlus = { soap: [{}, {}] };

const hub = (id: string) => ({ data: { hubByCoordinates: { id, state: 'OPEN' } } }) as never;
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const settled = () => wait(0);
const deliveryAddress = { lat: 1, lng: 2 };

function start(currentAssortment: AssortmentType) {
  const store = setupStore();
  store.dispatch(
    updateHubState({
      hubId: 'here',
      inactiveHub: { hubId: 'there' },
      currentAssortment,
      deliveryAddress,
    }),
  );
  return store;
}

beforeEach(() => {
  localStorage.clear();
  vi.spyOn(hubServices, 'fetchHubEtaByCoordinatesFromHubConfig').mockResolvedValue(hub('any'));
  vi.spyOn(hubServices, 'fetchHubByCoordinatesFromHubConfig2').mockResolvedValue(hub('fetched'));
});

describe('an assortment that is no longer on offer', () => {
  test.each([
    ['plus is switched off', Plus, { tovuPlusV1: off }, true, Core, true],
    [
      'plus is switched off while the hub is invalid',
      Plus,
      { tovuPlusV1: off },
      false,
      Plus,
      false,
    ],
    ['core is switched off', Core, { tovuPlusV1: on, showCoreAssortment: off }, true, Plus, false],
    [
      'both are switched off',
      Core,
      { tovuPlusV1: off, showCoreAssortment: off },
      true,
      Core,
      false,
    ],
  ])('%s', async (_case, selected, flags, isHubValid, expected, showsModal) => {
    const store = start(selected);
    store.dispatch(setIsHubIdValid(isHubValid));
    // Settings are often merged several times in a row; the hubs must be swapped once.
    store.dispatch(updateFeatureFlags(flags));
    store.dispatch(updateFeatureFlags(flags));
    await settled();
    const { hub: state, session } = store.getState();
    expect(state.currentAssortment).toBe(expected);
    expect(state.hubId).toBe(expected === selected ? 'here' : 'fetched');
    expect(session.showSuperTovuUnavailableModal).toBe(showsModal);
  });
});

test('an order in checkout keeps an assortment that is no longer on offer', async () => {
  const store = start(Plus);
  store.dispatch(setIsHubIdValid(true));
  store.dispatch(holdHub());
  store.dispatch(updateFeatureFlags({ tovuPlusV1: off }));
  await settled();
  expect(store.getState().hub).toMatchObject({ currentAssortment: Plus, hubId: 'here' });
  store.dispatch(releaseHub());
  await settled();
  expect(store.getState().hub.currentAssortment).toBe(Core);
});

test('an assortment that is no longer on offer is not awaited either', async () => {
  const store = start(Core);
  store.dispatch(updateHubState({ awaitedAssortment: Plus }));
  store.dispatch(updateFeatureFlags({ tovuPlusV1: off }));
  await settled();
  expect(selectChosenAssortment(store.getState())).toBe(Core);
  expect(selectHubId(store.getState())).toBe('here');
});

describe('an assortment change', () => {
  const stored = (key: string): unknown => JSON.parse(localStorage.getItem(key) ?? 'null');

  test('opens its cart or takes the current one along, and no unit is in both', async () => {
    const store = start(Core);
    const switchTo = async (assortmentType: AssortmentType) => {
      store.dispatch(updateCurrentAssortment({ assortmentType }));
      await settled();
      return store.getState().cart.productsMap;
    };
    store.dispatch(setCart(inCore));
    expect(await switchTo(Plus)).toEqual({ beans: [{ carriedOver: 'withVoucher' }] });
    expect(stored('cart')).toEqual({});
    store.dispatch(addToCart({ sku: 'soap', location: {}, quantity: 2 }));
    // Not in storage yet: the cart is written when the customer pauses.
    expect(await switchTo(Core)).toEqual(inCore);
    expect(stored('plusCart')).toEqual(inPlus);
    expect(await switchTo(Plus)).toEqual(inPlus);
    expect(stored('cart')).toEqual(inCore);
  });

  test('reversed immediately ends with the first cart, also in the swap promise', async () => {
    localStorage.setItem('plusCart', JSON.stringify(inPlus));
    const store = start(Core);
    store.dispatch(setCart(inCore));
    store.dispatch(updateCurrentAssortment({ assortmentType: Plus }));
    const awaited = cartSwap.switchCartToNewAssortmentCartListenerPromise;
    store.dispatch(updateCurrentAssortment({ assortmentType: Core }));
    expect(await awaited).toEqual(inCore);
    await settled();
    expect(store.getState().cart.productsMap).toEqual(inCore);
    expect(cartSwap.switchCartToNewAssortmentCartListenerPromise).toBeNull();
    expect(stored('plusCart')).toEqual(inPlus);
  });

  test('ignores an inactive-hub lookup that was in flight', async () => {
    const store = start(Core);
    store.dispatch(updateFeatureFlags({}));
    store.dispatch(updateCurrentAssortment({ assortmentType: Plus }));
    await settled();
    expect(store.getState().hub).toMatchObject({ hubId: 'there', inactiveHub: { hubId: 'here' } });
  });
});

test('an inactive-hub lookup survives an edit of the address details, but not new coordinates', async () => {
  vi.spyOn(hubServices, 'fetchHubByCoordinatesFromHubConfig2').mockImplementation(async (lat) => {
    if (lat === '1') await wait(10);
    return hub(`at ${lat}`);
  });
  const store = start(Core);
  const addressChange = async (changes: object) => {
    store.dispatch(updateFeatureFlags({}));
    store.dispatch(updateHubState({ deliveryAddress: { ...deliveryAddress, ...changes } }));
    await wait(20);
    return store.getState().hub.inactiveHub.hubId;
  };
  expect(await addressChange({ aptNumber: '12' })).toBe('at 1');
  expect(await addressChange({ lat: 3 })).toBe('at 3');
});

test('hub changes are counted, also without a change of the address', () => {
  const store = start(Core);
  const count = () => store.getState().session.isHubUpdated;
  const before = count();
  store.dispatch(updateHubState({ hubId: 'here', deliveryAddress: { formattedAddress: 'Rua B' } }));
  expect(count()).toBe(before);
  store.dispatch(updateHubState({ hubId: 'elsewhere' }));
  expect(count()).toBe(before + 1);
});
