import { expect, test } from 'vitest';
import { HubState } from '@/state/schemaEnums.generated';
import type { PartialState } from '@/testing/createStore';
import { renderWithApp } from '@/testing/renderWithApp';
import { DeliveryEtaContainer } from './DeliveryEtaContainer';

async function heightWith(hub: PartialState['hub']) {
  const { container, unmount } = await renderWithApp(
    <main>
      <DeliveryEtaContainer />
    </main>,
    { state: { hub, session: { featureFlags: {} } } },
  );
  const [view] = container.querySelectorAll('main > *');
  const { height = '0', marginBottom = '0' } = view ? getComputedStyle(view) : {};
  unmount();
  return parseFloat(height) + (parseFloat(marginBottom) || 0);
}

test('an estimate that comes late has its room already', async () => {
  const known = await heightWith({ hubEta: { state: HubState.Open, eta: { mins: 12 } } });
  expect(known).toBeGreaterThan(0);
  expect(await heightWith({})).toBe(known);
});
