import { CommonActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { LaneRoom } from './LaneRoom';

const lane = (isNeeded: boolean) => <LaneRoom isNeeded={isNeeded}>the lane</LaneRoom>;

test.for([true, false])(
  'a lane that is needed: %s, changes its room only out of sight',
  async (isNeeded) => {
    const place = vi.spyOn(Element.prototype, 'getBoundingClientRect');
    place.mockReturnValue(new DOMRect(0, 100, 300, 280));
    const { rerender } = await renderWithApp(lane(!isNeeded));
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const isOpen = () => Boolean(screen.queryByText('the lane'));
    rerender(lane(isNeeded));
    await wait(1000);
    expect(isOpen()).toBe(!isNeeded);

    place.mockReturnValue(new DOMRect(0, 5000, 300, 280));
    await wait(1000);
    expect(isOpen()).toBe(isNeeded);
  },
);

test.for([
  { y: 100, opens: true },
  { y: -500, opens: false },
])(
  'once its screen is left, a lane at $y opens: $opens, so that the customer returns to the same place',
  async ({ y, opens }) => {
    const place = vi.spyOn(Element.prototype, 'getBoundingClientRect');
    place.mockReturnValue(new DOMRect(0, y, 300, 0));
    const { rerender } = await renderWithApp(lane(false), { screens: { Other: () => null } });
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    rerender(lane(true));
    await wait(1000);
    expect(screen.queryByText('the lane')).toBeNull();

    act(() => navigationRef.dispatch(CommonActions.navigate('Other')));
    await wait(1000);
    expect(Boolean(screen.queryByText('the lane'))).toBe(opens);
  },
);
