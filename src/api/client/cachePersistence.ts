import type { InMemoryCache, NormalizedCacheObject } from '@apollo/client';
import { AppState } from 'react-native';
import { keyValueStore } from '@/platform/device/keyValueStore';
import { LOG } from '@/state/log/logger';

const STORAGE_KEY = 'graphqlCache';
const MAX_SIZE_CHARS = 2_097_152;

/** Never rejects, since start-up waits for it: an unreadable stored cache is dropped. */
export async function restoreCache(cache: InMemoryCache): Promise<void> {
  try {
    const copy = await keyValueStore.get(STORAGE_KEY);
    if (copy) cache.restore(parseCopy(copy));
  } catch (error) {
    LOG.debug('Stored GraphQL cache dropped', error);
    await dropStoredCache();
  }
}

function parseCopy(copy: string): NormalizedCacheObject {
  if (copy.length > MAX_SIZE_CHARS) throw new Error(`It has ${copy.length} characters`);
  const records: unknown = JSON.parse(copy);
  if (Object.prototype.toString.call(records) !== '[object Object]') throw new Error('No records');
  return records as NormalizedCacheObject;
}

/** Writes the cache each time the app goes to the background. */
export function persistCacheInBackground(cache: InMemoryCache): void {
  AppState.addEventListener('change', (state) => {
    if (state === 'background') void persist(cache);
  });
}

async function persist(cache: InMemoryCache): Promise<void> {
  const records = cache.extract();
  // The customer's document number must not lie on the device in the clear.
  const ROOT_QUERY = { ...records.ROOT_QUERY, getTaxDetails: undefined };
  const copy = JSON.stringify({ ...records, ROOT_QUERY });
  try {
    if (copy.length > MAX_SIZE_CHARS) await dropStoredCache();
    else await keyValueStore.set(STORAGE_KEY, copy);
    LOG.debug(`GraphQL cache of ${copy.length} characters`);
  } catch (error) {
    LOG.debug('GraphQL cache not stored', error);
  }
}

export const dropStoredCache = () => keyValueStore.remove(STORAGE_KEY).catch(() => undefined);
