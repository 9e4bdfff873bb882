import { expect, test } from 'vitest';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useHeldInSight } from './useHeldInSight';

const IN_SIGHT = {
  current: {
    measureInWindow: (done: (x: number, y: number, width: number, height: number) => void) =>
      done(0, 0, 100, 100),
  },
};

test.for([
  { name: 'in sight waits', wasCovered: false, isCovered: false, shown: 'first' },
  { name: 'under a skeleton is shown', wasCovered: true, isCovered: true, shown: 'second' },
  { name: 'as a skeleton lifts is shown', wasCovered: true, isCovered: false, shown: 'second' },
])('what arrives $name', async ({ wasCovered, isCovered, shown }) => {
  const { result, rerender } = await renderHookWithApp(
    (props) => useHeldInSight(props.value, IN_SIGHT, { isCovered: () => props.isCovered }),
    { initialProps: { value: 'first', isCovered: wasCovered } },
  );
  rerender({ value: 'second', isCovered });
  expect(result.current).toBe(shown);
});

test('what arrives long after the screen has opened waits, though nothing has rendered since', async () => {
  let isJustOpened = true;
  const { result, rerender } = await renderHookWithApp(
    (value: string) => useHeldInSight(value, IN_SIGHT, { isCovered: () => isJustOpened }),
    { initialProps: 'first' },
  );
  rerender('second');
  expect(result.current).toBe('second');
  isJustOpened = false;
  rerender('third');
  expect(result.current).toBe('second');
});
