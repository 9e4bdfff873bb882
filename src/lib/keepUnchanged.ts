/**
 * Structural sharing: returns `next` with every deeply equal part reused from `previous`, or
 * `previous` itself when nothing changed, so that selectors comparing by identity see only real
 * changes. Both must be plain data of the same shape.
 */
export function keepUnchanged<Entries extends object>(previous: Entries, next: Entries): Entries {
  if (previous === next) return previous;
  const size = Object.keys(previous).length;
  if (!size) return next;
  const keys = Object.keys(next) as (keyof Entries)[];
  const kept: Entries = Array.isArray(next) ? [] : Object.create(null);
  let unchanged = keys.length === size;
  for (const key of keys) {
    const before = previous[key];
    const after = next[key];
    if (isEqual(before, after)) {
      kept[key] = before;
    } else {
      kept[key] = isRecord(before) && isRecord(after) ? keepUnchanged(before, after) : after;
      unchanged = false;
    }
  }
  return unchanged ? previous : kept;
}

/** Deep equality for plain objects and arrays. */
export function isEqual(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((entry, index) => isEqual(entry, b[index]));
  }
  if (!isRecord(a) || !isRecord(b)) return false;
  let missing = 0;
  for (const key in a) {
    if (a[key] !== b[key] && !isEqual(a[key], b[key])) return false;
    missing += 1;
  }
  for (const _key in b) missing -= 1;
  return missing === 0;
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
