import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useAsyncTrackingEvent } from './useAsyncTrackingEvent';

type Step = 'trigger' | string[];

test.each<[string, boolean, Step[], string[][]]>([
  ['a trigger waits for data that is not empty', false, ['trigger', [], ['a']], [['a']]],
  ['new data alone fires nothing', false, [['a'], 'trigger', ['b']], [['a']]],
  [
    'each trigger reports the latest data',
    false,
    [['a'], 'trigger', ['b'], 'trigger'],
    [['a'], ['b']],
  ],
  ['`once` fires once only', true, ['trigger', ['a'], ['b'], 'trigger'], [['a']]],
])('%s', (_case, once, steps, expected) => {
  const reports: string[][] = [];
  const { result, rerender } = renderHook(() =>
    useAsyncTrackingEvent<string>((data) => reports.push(data), once),
  );
  for (const step of steps) {
    const { triggerEvent, onDataLoaded } = result.current;
    act(() => (step === 'trigger' ? triggerEvent() : onDataLoaded(step)));
    rerender();
  }
  expect(reports).toEqual(expected);
});
