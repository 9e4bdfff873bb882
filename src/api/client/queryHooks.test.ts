import { act } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { connectServer } from '@/testing/connectServer';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { GetSlotsDocument, useGetSlotsLazyQuery } from '../operations.generated';
import { useQuery } from './queryHooks';

const onCompleted = vi.fn<(data: unknown) => void>();
const onError = vi.fn<(error: { message: string }) => void>();
const options = { fetchPolicy: 'no-cache', pollInterval: 1000, onCompleted, onError } as const;

let isDown: boolean;
let server: ReturnType<typeof connectServer>;

const dataOf = (hubId: string) => ({
  slots: [
    {
      __typename: 'Slot',
      id: hubId,
      available: true,
      begin_date: '',
      end_date: '',
      cut_off_time: '',
      limit: 1,
      remaining: 1,
    },
  ],
});
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  vi.useFakeTimers();
  isDown = false;
  server = connectServer();
  server.intercept('GetSlots', async ({ variables }) => {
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
    ({ hubId, skip }) => useQuery(GetSlotsDocument, { ...options, skip, variables: { hubId } }),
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
  await expect(failed).rejects.toThrow('b down');
  expect(onError).toHaveBeenCalledOnce();
  expect(result.current[1].data).toEqual(dataOf('b'));
});

it('takes the fetch policy of a run, and reports a run that the cache resolves', async () => {
  const { result } = await renderHookWithApp(() =>
    useGetSlotsLazyQuery({ onCompleted, variables: { hubId: 'a' } }),
  );
  const requestsAfter = async (fetchPolicy?: 'no-cache' | 'network-only') => {
    act(() => void result.current[0]({ fetchPolicy }));
    await wait(500);
    return server.operations.length;
  };
  expect(await requestsAfter('no-cache')).toBe(1);
  expect(await requestsAfter()).toBe(2);
  expect(await requestsAfter()).toBe(2);
  expect(await requestsAfter('network-only')).toBe(3);
  expect(onCompleted.mock.calls).toEqual(Array(4).fill([dataOf('a')]));
});

it('does not report a cache write by another query', async () => {
  const variables = { hubId: 'a' };
  const cached = { fetchPolicy: 'cache-and-network', variables, onCompleted } as const;
  const { result, client } = await renderHookWithApp(() => ({
    eager: useQuery(GetSlotsDocument, cached),
    lazy: useGetSlotsLazyQuery(cached),
  }));
  act(() => void result.current.lazy[0]());
  await wait(500);
  expect(onCompleted).toHaveBeenCalledTimes(2);

  client.writeQuery({ query: GetSlotsDocument, variables, data: dataOf('other') });
  await wait(500);
  expect(result.current.eager.data).toEqual(dataOf('other'));
  expect(onCompleted).toHaveBeenCalledTimes(2);

  act(() => void result.current.lazy[1].refetch());
  await wait(500);
  expect(onCompleted).toHaveBeenCalledTimes(3);
});

it('polls between startPolling and stopPolling', async () => {
  const { result } = await renderHookWithApp(() =>
    useQuery(GetSlotsDocument, { fetchPolicy: 'no-cache', variables: { hubId: 'a' }, onCompleted }),
  );
  await wait(500);
  result.current.startPolling(1000);
  await wait(2500);
  result.current.stopPolling();
  await wait(5000);
  expect(server.operations).toHaveLength(3);
  expect(onCompleted).toHaveBeenCalledTimes(3);
});

it('does not call back after unmount', async () => {
  const { result, unmount } = await renderHookWithApp(() => useGetSlotsLazyQuery(options));
  const request = result.current[0]({ variables: { hubId: 'a' } });
  unmount();
  await wait(500);
  expect(await request).toEqual({ data: dataOf('a') });
  expect(onCompleted).not.toHaveBeenCalled();
});
