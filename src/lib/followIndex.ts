/**
 * Where the entry at `index` is after a refresh, by its key. If it has gone, the next one that is
 * left takes its place.
 */
export function followIndex(
  index: number,
  before: readonly string[],
  after: readonly string[],
): number {
  const isLeft = (key: string) => after.includes(key);
  const key = before.slice(index).find(isLeft) ?? before.slice(0, index).findLast(isLeft);
  return key === undefined ? 0 : after.indexOf(key);
}
