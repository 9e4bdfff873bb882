/** Throws when Expo's template has changed, so that no patch is skipped silently. */
export function replaceOnce(source: string, anchor: string, replacement: string): string {
  if (!source.includes(anchor)) throw new Error(`The native template has no "${anchor}" any more`);
  return source.replace(anchor, () => replacement);
}
