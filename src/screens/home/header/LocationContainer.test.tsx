import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { defaultFeatureFlags } from '@/state/flags/defaultFeatureFlags';
import { AssortmentType, HubState } from '@/state/schemaEnums.generated';
import type { PartialState } from '@/testing/createStore';
import { renderWithApp } from '@/testing/renderWithApp';
import { LocationContainer } from './LocationContainer';

const { Core, Plus } = AssortmentType;
const { Open, Closed } = HubState;

const showHeader = (state: PartialState) => renderWithApp(<LocationContainer />, { state });

test.each([
  ['12 min', Core, Open, 'INSTANT', 12],
  ['15 min', Core, Open, 'INSTANT_OR_SCHEDULED', 0],
  ['12 min', Core, Open, 'UNKNOWN', 12],
  ['Schedule Order', Core, Open, 'SCHEDULED_ONLY', 12],
  ['Schedule', Core, Closed, 'INSTANT_OR_SCHEDULED', 12],
  ['12 min', Core, Closed, 'INSTANT', 12],
  ['Scheduled', Plus, Closed, 'INSTANT_OR_SCHEDULED', 12],
])(
  'the button reads "%s" for %s, %s, %s, %i minutes',
  async (text, assortment, state, mode, mins) => {
    const deliveryMode = { isEnabled: true, metadata: { deliveryMode: mode } };
    await showHeader({
      hub: { currentAssortment: assortment, hubEta: { state, eta: { mins } } },
      session: { featureFlags: { ...defaultFeatureFlags, deliveryMode } },
    });
    expect(screen.getByTestId('address-widget').textContent).toBe(text);
  },
);

const openStore = { state: Open, eta: { mins: 12 } };

test.each<[unknown: string, state: PartialState]>([
  ['hours', { session: { featureFlags: { ...defaultFeatureFlags } } }],
  ['settings', { hub: { hubEta: openStore } }],
])("the button says nothing before the store's %s are known", async (_unknown, state) => {
  await showHeader(state);
  expect(screen.getByTestId('address-widget').textContent).toBe('…');
});

test.each([
  [{ labelId: '001', formattedAddress: 'Full', selectedAddress: 'Picked' }, 'Home', 'Picked'],
  [{ labelId: '999', formattedAddress: 'Full' }, '', 'Full'],
  [{}, '', 'Specify the address'],
])('the address %j reads "%s" "%s"', async (deliveryAddress, label, text) => {
  await showHeader({
    hub: { deliveryAddress },
    session: { localeConfig: { locale: 'en-US', languageCode: 'en' } },
  });
  expect(screen.getByTestId('address-widget-label-text').textContent).toBe(label);
  expect(screen.getByTestId('address-widget-text').textContent).toBe(text);
});
