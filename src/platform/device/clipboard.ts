import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** Resolves to false when the system refuses. */
export const copyToClipboard = (text: string): Promise<boolean> =>
  setStringAsync(text).catch(() => false);

/** Resolves to an empty text when the system refuses. */
export const readClipboard = (): Promise<string> => getStringAsync().catch(() => '');
