/** Keeps rendered pictures up to `maxBytes` in total, evicting the least recently used. */
export function createPictureCache(maxBytes: number) {
  const pictures = new Map<string, Uint8Array<ArrayBuffer>>();
  let bytes = 0;

  function remove(key: string): void {
    bytes -= pictures.get(key)?.length ?? 0;
    pictures.delete(key);
  }

  return async (key: string, render: () => Promise<Uint8Array<ArrayBuffer>>) => {
    const picture = pictures.get(key) ?? (await render());
    // A Map iterates in insertion order, so inserting again marks the key as most recent.
    remove(key);
    pictures.set(key, picture);
    bytes += picture.length;
    for (const oldest of pictures.keys()) {
      if (bytes <= maxBytes) break;
      remove(oldest);
    }
    return picture;
  };
}
