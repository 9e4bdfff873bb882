import { Image, type ImageProps, type ImageSource } from 'expo-image';
import type { Ref } from 'react';
import { IMAGE_REQUEST } from '@/platform/device/imageRequest';

/** A bundled image, or a remote one with its request options. */
export type PictureSource = number | ImageSource;

export interface NimboImageProps extends Omit<ImageProps, 'source' | 'testID'> {
  source?: PictureSource;
  testID?: string | null;
  ref?: Ref<Image>;
}

/** A remote or bundled image. Remote images are requested as WebP. */
export function NimboImage({ source, testID = 'image', style, ...props }: NimboImageProps) {
  const request = typeof source === 'object' ? { ...IMAGE_REQUEST, ...source } : source;
  // Without an empty `alt`, a screen reader in the browser reads out the URL.
  return <Image alt="" {...props} source={request} testID={testID ?? undefined} style={style} />;
}

/** Warms the image cache; failures are ignored. */
NimboImage.preload = (sources?: readonly ({ uri?: unknown } | null | undefined)[]): void => {
  if (!Array.isArray(sources)) return;
  for (const source of sources) {
    if (typeof source?.uri === 'string') void Image.prefetch(source.uri).catch(() => false);
  }
};
