/**
 * `next`, with the first `count` entries of `shown` where they are, so that a late response does not
 * move what a finger aims at. Those that `next` no longer has stay too. When nothing has moved, the
 * result is `next` itself.
 */
export function keepPlaces<Entry>(
  shown: readonly Entry[],
  next: Entry[],
  count: number,
  isSame: (a: Entry, b: Entry) => boolean,
): Entry[] {
  const others = [...next];
  const kept = shown.slice(0, count).map((entry) => {
    const place = others.findIndex((other) => isSame(entry, other));
    const [found = entry] = place < 0 ? [] : others.splice(place, 1);
    return found;
  });
  const result = [...kept, ...others];
  const isUnmoved =
    result.length === next.length && result.every((entry, index) => entry === next[index]);
  return isUnmoved ? next : result;
}
