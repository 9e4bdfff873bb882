import { Image as ExpoImage } from 'expo-image';
import type { ImageProps } from './imageTypes';

const WEBP_REQUEST = { headers: { Accept: 'image/webp' } };

/** A view that is given another source drops the picture that it was loading. */
export function Image({ source, ...props }: ImageProps) {
  const request = typeof source === 'object' ? { ...WEBP_REQUEST, ...source } : source;
  return <ExpoImage {...props} source={request} />;
}

export function prefetchImage(uri: string): void {
  ExpoImage.prefetch(uri, WEBP_REQUEST).catch(() => false);
}
