import { Image as ExpoImage } from 'expo-image';
import type { ImageProps } from './imageTypes';

const WEBP_REQUEST = { headers: { Accept: 'image/webp' } };

/** A view that is given another source drops the picture that it was loading. */
export function Image({ source, ...props }: ImageProps) {
  const request = typeof source === 'object' ? { ...WEBP_REQUEST, ...source } : source;
  // Ahead of `fetchAhead`.
  return <ExpoImage priority="high" {...props} source={request} />;
}

export function prefetchImage(uri: string): void {
  ExpoImage.prefetch(uri, WEBP_REQUEST).catch(() => false);
}

let asked: readonly string[] = [];

/** Asks for the pictures that a list will show next; those in view come first. */
export function fetchAhead(uris: readonly string[]): void {
  const added = uris.filter((uri) => !asked.includes(uri));
  asked = uris;
  if (added.length) ExpoImage.prefetch(added, WEBP_REQUEST).catch(() => false);
}
