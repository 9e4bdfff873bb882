import { act, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { LocationMatchingAddressToast } from './LocationMatchingAddressToast';

test('the warning comes seconds after home has opened, and takes its room only out of sight', async () => {
  localStorage.setItem('phone.permission.location', '"granted"');
  localStorage.setItem('phone.position', '{"latitude":-23.5,"longitude":-46.6}');
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 115, 343, 0));
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  onTestFinished(() => {
    vi.useRealTimers();
    localStorage.clear();
  });
  await renderWithApp(
    <main>
      <LocationMatchingAddressToast />
    </main>,
    {
      state: {
        hub: { deliveryAddress: { lat: -23.6, lng: -46.6 } },
        session: { featureFlags: { locationMatchingAddressThreshold: { isEnabled: true } } },
      },
      screens: { Other: () => null },
    },
  );
  const isFloating = () => {
    const text = screen.getByText(/different from your location/);
    const around = [...document.querySelectorAll('main *')].filter((view) => view.contains(text));
    return around.some((view) => getComputedStyle(view).position === 'absolute');
  };
  await wait(3000);
  // Until no screen moves.
  await wait(100);
  expect(isFloating()).toBe(true);

  act(() => navigationRef.navigate('Other' as never));
  await wait(1000);
  act(() => navigationRef.goBack());
  await wait(1000);
  expect(isFloating()).toBe(false);
});
