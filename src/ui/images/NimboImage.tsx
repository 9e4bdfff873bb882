import { Image, type ImageProps, type ImageSource } from 'expo-image';
import type { Ref } from 'react';
import { IMAGE_REQUEST } from '@/platform/device/imageRequest';

/** A picture shipped with the app, or a remote one with what its request needs. */
export type PictureSource = number | ImageSource;

export interface NimboImageProps extends Omit<ImageProps, 'source' | 'testID'> {
  source?: PictureSource;
  testID?: string | null;
  ref?: Ref<Image>;
}

/** A picture, remote or shipped, that asks servers for WebP. */
export function NimboImage({ source, testID = 'image', style, ...props }: NimboImageProps) {
  const request = typeof source === 'object' ? { ...IMAGE_REQUEST, ...source } : source;
  // Without words of its own a picture is decoration: the browser would read its address aloud.
  return <Image alt="" {...props} source={request} testID={testID ?? undefined} style={style} />;
}

/** Warms the image cache; whether that succeeds is nobody's concern. */
NimboImage.preload = (sources?: readonly ({ uri?: unknown } | null | undefined)[]): void => {
  if (!Array.isArray(sources)) return;
  for (const source of sources) {
    if (typeof source?.uri === 'string') void Image.prefetch(source.uri).catch(() => false);
  }
};
