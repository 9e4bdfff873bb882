import { setStringAsync } from 'expo-clipboard';

/** Resolves to false when the system refuses. */
export const copyToClipboard = (text: string): Promise<boolean> =>
  setStringAsync(text).catch(() => false);
