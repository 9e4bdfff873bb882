import { afterEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { CheckUserV2Document } from '@/api/operations.generated';
import { mutateSetTip } from '@/api/services/order';
import { openShop } from './openShop';

afterEach(() => void vi.useRealTimers());

async function openWithFault(fault: Record<string, unknown>) {
  const server = await openShop({ customer: 'Ana' });
  const client = await createGraphqlClient();
  vi.useFakeTimers();
  server.operations.length = 0;
  server.control('add-fault', { operation: 'CheckUserV2', ...fault });
  const onResponse = vi.fn<() => void>();
  void client.query({ query: CheckUserV2Document }).then(onResponse);
  return { ...server, onResponse };
}

test('a dropped connection reaches the client as a network error, which it retries', async () => {
  const { onResponse, variablesOf } = await openWithFault({ kind: 'drop-after' });
  await vi.waitFor(() => expect(onResponse).toHaveBeenCalled());
  expect(variablesOf('CheckUserV2')).toHaveLength(2);
});

test('a delay follows the faked timers', async () => {
  const { onResponse } = await openWithFault({ kind: 'delay', delayMs: 3000 });
  await vi.advanceTimersByTimeAsync(2900);
  expect(onResponse).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  await vi.waitFor(() => expect(onResponse).toHaveBeenCalled());
});

test('the reason of a refusal is printed, since the app hides it', async () => {
  const print = vi.spyOn(console, 'info').mockReturnValue();
  await openShop({ customer: 'Ana' });
  await createGraphqlClient();
  await expect(mutateSetTip('unknown', '5')).rejects.toThrow('You have no order');
  expect(print.mock.calls).toEqual([['SetTip was refused: You have no order "unknown"']]);
});
