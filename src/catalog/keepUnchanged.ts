/**
 * `next` with every entry that still says the same taken over from `previous`, or `previous` itself
 * when nothing changed: readers compare by identity, so they see only what changed.
 */
export function keepUnchanged<Entries extends object>(previous: Entries, next: Entries): Entries {
  const size = Object.keys(previous).length;
  if (!size) return next;
  const keys = Object.keys(next) as (keyof Entries)[];
  const kept: Entries = Array.isArray(next) ? [] : Object.create(null);
  let unchanged = keys.length === size;
  for (const key of keys) {
    const before = previous[key];
    const isSame = isEqual(before, next[key]);
    kept[key] = isSame ? before : next[key];
    unchanged &&= isSame;
  }
  return unchanged ? previous : kept;
}

/** Whether two values that were parsed in the same way say the same. */
function isEqual(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((entry, index) => isEqual(entry, b[index]));
  }
  if (!isRecord(a) || !isRecord(b)) return false;
  for (const key in a) {
    if (a[key] !== b[key] && !isEqual(a[key], b[key])) return false;
  }
  return true;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
