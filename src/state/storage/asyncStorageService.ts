import { keyValueStore } from '@/platform/device/keyValueStore';
import { LOG } from '../log/logger';
import { StorageKeys } from './storageKeys';

/** These hold addresses and payment data, so warnings mask their values. */
const PRIVATE_KEYS = [
  StorageKeys.AppDataKey,
  StorageKeys.ClickToPayEmail,
  StorageKeys.LeftVoucherKey,
  StorageKeys.PlusLeftVoucherKey,
  StorageKeys.PurchaseKey,
  StorageKeys.PlusPurchaseKey,
  StorageKeys.SelectedPaymentMethodKey,
  StorageKeys.UnsettledPaymentKey,
];

const loggable = (key: string, value: unknown): string =>
  PRIVATE_KEYS.some((name) => key === name || key.startsWith(`${name}:`))
    ? '[hidden]'
    : String(value);

const warn = (what: string, error: unknown): void =>
  LOG.warn(`[asyncStorageService] error: ${what} errorMessage: `, error);

function parseValue(key: string, text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    // The parse error quotes the stored text, so it is masked too.
    warn(`parseValue value=${loggable(key, text)}`, loggable(key, error));
    return text;
  }
}

async function getItem<Value>(key: string): Promise<Value | undefined>;
async function getItem<Value>(key: string, fallback: Value): Promise<Value>;
async function getItem<Value>(key: string, fallback?: Value): Promise<Value | undefined> {
  const text = await asyncStorageService.getString(key);
  // A stored false, 0 or empty text reads as the fallback too.
  return ((text && parseValue(key, text)) || fallback) as Value | undefined;
}

/** What the storage has not taken yet. A full one never does, so it is kept as long as the app runs. */
const unsaved = new Map<string, string>();

/** Wraps the key-value store: failures are logged as warnings and never thrown. */
export const asyncStorageService = {
  getItem,
  /** An absent value removes the key. */
  setItem: async (key: string, value: unknown): Promise<void> => {
    if (value === undefined) return asyncStorageService.removeItem(key);
    let text: string;
    try {
      text = JSON.stringify(value);
    } catch (error) {
      return warn(`setItem key=${key} value=${loggable(key, value)}`, error);
    }
    return asyncStorageService.setString(key, text);
  },
  getString: async (key: string): Promise<string | undefined> => {
    try {
      return unsaved.get(key) ?? (await keyValueStore.get(key)) ?? undefined;
    } catch (error) {
      warn(`getString key=${key}`, error);
      return undefined;
    }
  },
  setString: async (key: string, text: string): Promise<void> => {
    unsaved.set(key, text);
    try {
      await keyValueStore.set(key, text);
      if (unsaved.get(key) === text) unsaved.delete(key);
    } catch (error) {
      warn(`setString key=${key} value=${loggable(key, text)}`, error);
    }
  },
  removeItem: async (key: string): Promise<void> => {
    unsaved.delete(key);
    try {
      await keyValueStore.remove(key);
    } catch (error) {
      warn(`removeItem key=${key}`, error);
    }
  },
  /** Clears every key, including those written by libraries. */
  clear: async (): Promise<void> => {
    unsaved.clear();
    try {
      await keyValueStore.clear();
    } catch (error) {
      warn('clear', error);
    }
  },
};
