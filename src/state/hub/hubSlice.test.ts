import { describe, expect, test } from 'vitest';
import { setupStore } from '@/app/store';
import { AssortmentType } from '../schemaEnums.generated';
import {
  selectAddressCoordinates,
  selectChosenAssortment,
  selectCoreHubId,
  selectHubId,
  selectIsHubOpened,
  selectPlusHubId,
} from './hubSelectors';
import { updateCurrentAssortment, updateHubState } from './hubSlice';

const core = {
  hubId: 'core-hub',
  timeZone: 'America/Sao_Paulo',
  deliveryConfiguration: { value: 5 },
};
const plus = { hubId: 'plus-hub', timeZone: 'America/Bahia', deliveryConfiguration: { value: 9 } };
const switchTo = (assortmentType: AssortmentType) => updateCurrentAssortment({ assortmentType });

describe('updateHubState', () => {
  test('applies the given fields, an empty object too, but ignores empty strings and null', () => {
    const store = setupStore();
    store.dispatch(updateHubState({ ...core, deliveryAddress: { city: 'São Paulo', lat: -23.5 } }));
    store.dispatch(updateHubState({ hubId: '', timeZone: null, deliveryAddress: {} }));

    const state = store.getState();
    expect(state.hub).toMatchObject({ ...core, deliveryAddress: {} });
    expect(state.hub.deliveryAddress).toEqual({});
    expect(selectAddressCoordinates(state)).toEqual({ lat: '', lng: '' });
    expect(selectIsHubOpened(state)).toBe(false);
  });
});

describe('updateCurrentAssortment', () => {
  test('switching there and back restores the hub, its fees and its time zone', () => {
    const store = setupStore();
    store.dispatch(updateHubState({ ...core, inactiveHub: plus }));

    store.dispatch(switchTo(AssortmentType.Plus));
    expect(store.getState().hub).toMatchObject({ ...plus, inactiveHub: core });
    expect(selectPlusHubId(store.getState())).toBe('plus-hub');
    expect(selectCoreHubId(store.getState())).toBe('core-hub');

    store.dispatch(switchTo(AssortmentType.Core));
    expect(store.getState().hub).toMatchObject({ ...core, inactiveHub: plus });
  });

  test('choosing the current assortment gives up the awaited one, and swaps nothing', () => {
    const store = setupStore();
    store.dispatch(updateHubState({ ...core, inactiveHub: plus, awaitedAssortment: 'PLUS' }));
    expect(selectChosenAssortment(store.getState())).toBe(AssortmentType.Plus);
    store.dispatch(switchTo(AssortmentType.Core));
    expect(selectChosenAssortment(store.getState())).toBe(AssortmentType.Core);
    expect(store.getState().hub).toMatchObject({ ...core, inactiveHub: plus });
  });

  test('without an inactive hub clears hubId and keeps the old hub as the inactive one', () => {
    const store = setupStore();
    store.dispatch(updateHubState(core));
    expect(selectPlusHubId(store.getState())).toBe('');

    store.dispatch(switchTo(AssortmentType.Plus));
    expect(selectHubId(store.getState())).toBe('');
    expect(selectCoreHubId(store.getState())).toBe('core-hub');
  });
});
