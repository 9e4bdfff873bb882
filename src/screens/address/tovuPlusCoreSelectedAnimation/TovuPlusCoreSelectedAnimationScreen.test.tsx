import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { renderWithApp } from '@/testing/renderWithApp';
import { TovuPlusCoreSelectedAnimationScreen } from './TovuPlusCoreSelectedAnimationScreen';

const { Core, Plus } = AssortmentType;
const core = { hubId: 'core-hub' };
const plus = { hubId: 'plus-hub' };

test.each([
  ['is still awaited', { ...core, inactiveHub: plus, awaitedAssortment: Plus }],
  ['has returned by itself', { ...plus, inactiveHub: core, currentAssortment: Plus }],
  ['is new to the customer', { ...core, inactiveHub: plus, currentAssortment: Core }],
])('a choice of SuperTovu ends there when it %s', async (_case, hub) => {
  const { store } = await renderWithApp(<TovuPlusCoreSelectedAnimationScreen />, {
    state: { hub: { ...hub, currentAssortmentSwitching: true } },
    params: { isTovuPlusModeSelected: true },
  });
  await waitFor(() => expect(store.getState().hub.currentAssortmentSwitching).toBe(false));
  expect(store.getState().hub).toMatchObject({ ...plus, currentAssortment: Plus });
});
