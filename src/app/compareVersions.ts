const partsOf = (version: string): number[] =>
  version.split('.').map((part) => {
    if (!/^\d+$/.test(part)) throw new Error(`"${version}" is no version number`);
    return Number(part);
  });

/** Below 0 when the first version is the older one; a part that is missing counts as 0. */
export function compareVersions(first: string, second: string): number {
  const [a, b] = [partsOf(first), partsOf(second)];
  const at = Array.from({ length: Math.max(a.length, b.length) }, (_, index) => index).find(
    (index) => (a[index] ?? 0) !== (b[index] ?? 0),
  );
  return at === undefined ? 0 : (a[at] ?? 0) - (b[at] ?? 0);
}
