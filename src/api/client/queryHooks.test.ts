import { act } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { connectServer } from '@/testing/connectServer';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useGetSlotsLazyQuery, useGetSlotsQuery } from '../operations.generated';

const onCompleted = vi.fn<(data: unknown) => void>();
const onError = vi.fn<(error: { message: string }) => void>();
const options = { fetchPolicy: 'no-cache', pollInterval: 1000, onCompleted, onError } as const;

let isDown: boolean;

const dataOf = (hubId: string) => ({ slots: [{ id: hubId }] });
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  vi.useFakeTimers();
  isDown = false;
  connectServer().intercept('GetSlots', async ({ variables }) => {
    const hubId = String(variables.hubId);
    await new Promise((resolve) => setTimeout(resolve, 10));
    return Response.json(
      isDown ? { errors: [{ message: `${hubId} down` }] } : { data: dataOf(hubId) },
    );
  });
  onCompleted.mockReset();
  onError.mockReset();
});

it('reports every response and failure, and keeps the data of the same variables', async () => {
  const { result, rerender } = await renderHookWithApp(
    ({ hubId, skip }) => useGetSlotsQuery({ ...options, skip, variables: { hubId } }),
    { initialProps: { hubId: 'a', skip: false } },
  );
  await wait(500);
  await wait(1000);
  expect(onCompleted.mock.calls).toEqual([[dataOf('a')], [dataOf('a')]]);

  isDown = true;
  await wait(1000);
  expect(onError.mock.calls).toEqual([[expect.objectContaining({ message: 'a down' })]]);
  expect(result.current).toMatchObject({ data: dataOf('a'), error: { message: 'a down' } });

  rerender({ hubId: 'b', skip: false });
  await wait(500);
  expect(result.current).toMatchObject({ data: undefined, error: { message: 'b down' } });

  isDown = false;
  rerender({ hubId: 'a', skip: true });
  expect(result.current).toMatchObject({ data: undefined, loading: false });
});

it('runs a lazy query on demand, and each run resolves with its own response', async () => {
  const { result } = await renderHookWithApp(() => useGetSlotsLazyQuery(options));
  const [run, before] = result.current;
  expect(await before.refetch()).toEqual({});
  expect(before.called).toBe(false);

  const results = Promise.all([
    run({ variables: { hubId: 'a' } }),
    run({ variables: { hubId: 'b' } }),
  ]);
  await wait(500);
  expect(await results).toEqual([{ data: dataOf('a') }, { data: dataOf('b') }]);
  expect(result.current[1].data).toEqual(dataOf('b'));
  expect(onCompleted.mock.calls).toEqual([[dataOf('b')]]);

  isDown = true;
  const failed = run({ variables: { hubId: 'b' } });
  await wait(500);
  expect((await failed).error?.message).toBe('b down');
  expect(result.current[1].data).toEqual(dataOf('b'));
});
