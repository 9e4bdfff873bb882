import { ApolloClient, ApolloLink, InMemoryCache, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { useGetSlotsLazyQuery, useGetSlotsQuery } from '../operations.generated';

const onCompleted = vi.fn<(data: unknown) => void>();
const onError = vi.fn<(error: { message: string }) => void>();
const options = { fetchPolicy: 'no-cache', pollInterval: 1000, onCompleted, onError } as const;

let isDown: boolean;

/** Answers after 10 ms with no slots for hub "a", or fails. */
const link = new ApolloLink(
  ({ variables }) =>
    new Observable((observer) => {
      const timer = setTimeout(() => {
        if (isDown) return observer.error(new Error(`${variables.hubId} down`));
        observer.next({ data: { slots: [{ id: variables.hubId }] } });
        observer.complete();
      }, 10);
      return () => clearTimeout(timer);
    }),
);

const client = new ApolloClient({ link, cache: new InMemoryCache() });
const wrapper = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>{children}</ApolloProvider>
);
const answerOf = (hubId: string) => ({ slots: [{ id: hubId }] });
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  vi.useFakeTimers();
  isDown = false;
  onCompleted.mockReset();
  onError.mockReset();
});

it('tells of every answer and failure, and keeps the data of the same question', async () => {
  const { result, rerender } = renderHook(
    ({ hubId, skip }) => useGetSlotsQuery({ ...options, skip, variables: { hubId } }),
    { wrapper, initialProps: { hubId: 'a', skip: false } },
  );
  await wait(500);
  await wait(1000);
  expect(onCompleted.mock.calls).toEqual([[answerOf('a')], [answerOf('a')]]);

  isDown = true;
  await wait(1000);
  expect(onError.mock.calls).toEqual([[expect.objectContaining({ message: 'a down' })]]);
  expect(result.current).toMatchObject({ data: answerOf('a'), error: { message: 'a down' } });

  rerender({ hubId: 'b', skip: false });
  await wait(500);
  expect(result.current).toMatchObject({ data: undefined, error: { message: 'b down' } });

  isDown = false;
  rerender({ hubId: 'a', skip: true });
  expect(result.current).toMatchObject({ data: undefined, loading: false });
});

it('runs a lazy query when told, each run with its own answer', async () => {
  const { result } = renderHook(() => useGetSlotsLazyQuery(options), { wrapper });
  const [run, before] = result.current;
  expect(await before.refetch()).toEqual({});
  expect(before.called).toBe(false);

  const answers = Promise.all([
    run({ variables: { hubId: 'a' } }),
    run({ variables: { hubId: 'b' } }),
  ]);
  await wait(500);
  expect(await answers).toEqual([{ data: answerOf('a') }, { data: answerOf('b') }]);
  expect(result.current[1].data).toEqual(answerOf('b'));
  expect(onCompleted.mock.calls).toEqual([[answerOf('b')]]);

  isDown = true;
  const failed = run({ variables: { hubId: 'b' } });
  await wait(500);
  expect((await failed).error?.message).toBe('b down');
  expect(result.current[1].data).toEqual(answerOf('b'));
});
