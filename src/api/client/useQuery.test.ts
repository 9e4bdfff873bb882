import { act } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { connectServer } from '@/testing/connectServer';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { useGetSlotsQuery } from '../operations.generated';
import { repeatQueriesInFlight } from './repeatingLink';

let isDown: boolean;
let sent: string[];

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

beforeEach(() => {
  vi.useFakeTimers();
  isDown = false;
  sent = [];
  connectServer().intercept('GetSlots', async ({ variables }) => {
    const hubId = String(variables.hubId);
    sent.push(hubId);
    await new Promise((resolve) => setTimeout(resolve, 10));
    return Response.json(
      isDown ? { errors: [{ message: `${hubId} down` }] } : { data: dataOf(hubId) },
    );
  });
});

const open = () =>
  renderHookWithApp(
    ({ hubId = 'a', skip = false }) =>
      useGetSlotsQuery({
        variables: { hubId },
        skip,
        fetchPolicy: 'no-cache',
        pollInterval: 1000,
        refetchOnFocus: true,
      }),
    { initialProps: {} as { hubId?: string; skip?: boolean }, screens: { Other: () => null } },
  );

it('keeps the data of the same variables through polls and failures', async () => {
  const { result, rerender } = await open();
  await wait(500);
  expect(result.current).toMatchObject({ data: dataOf('a'), error: undefined });
  isDown = true;
  await wait(1000);
  expect(result.current).toMatchObject({ data: dataOf('a'), error: { message: 'a down' } });

  rerender({ hubId: 'b' });
  expect(result.current.data).toBeUndefined();
  await wait(500);
  expect(result.current).toMatchObject({ data: undefined, error: { message: 'b down' } });
});

it.each([true, false])('forgets at a skip, also if the next request fails: %s', async (fails) => {
  const { result, rerender } = await open();
  await wait(500);
  rerender({ skip: true });
  expect(result.current).toMatchObject({ data: undefined, loading: false });
  await act(() => result.current.refetch());
  await wait(3000);
  expect(sent).toEqual(['a']);

  isDown = fails;
  rerender({});
  expect(result.current).toMatchObject({ data: undefined, loading: true });
  await wait(500);
  expect(result.current).toMatchObject({ data: fails ? undefined : dataOf('a'), loading: false });
});

it('stops loading when it is skipped meanwhile, and starts again afterwards', async () => {
  const { result, rerender } = await open();
  rerender({ skip: true });
  await wait(500);
  expect(result.current).toMatchObject({ data: undefined, loading: false });
  rerender({});
  expect(result.current.loading).toBe(true);
  await wait(500);
  expect(result.current).toMatchObject({ data: dataOf('a'), loading: false });
});

it('asks once for a screen that opens, and again when it comes back to the front', async () => {
  await open();
  await wait(500);
  expect(sent).toHaveLength(1);
  act(() => navigationRef.navigate('Other' as never));
  await wait(100);
  act(() => navigationRef.goBack());
  await wait(100);
  expect(sent).toHaveLength(2);
});

it('asks again for what has failed once the network has changed', async () => {
  isDown = true;
  const { result, unmount } = await open();
  await wait(500);
  expect(result.current).toMatchObject({ error: { message: 'a down' } });
  isDown = false;
  act(() => repeatQueriesInFlight());
  await wait(100);
  expect(result.current).toMatchObject({ data: dataOf('a'), error: undefined });

  unmount();
  repeatQueriesInFlight();
  await wait(100);
  expect(sent).toEqual(['a', 'a']);
});
