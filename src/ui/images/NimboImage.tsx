import { Image, prefetchImage } from '@/platform/images/Image';
import type { ImageProps } from '@/platform/images/imageTypes';

export type { PictureSource } from '@/platform/images/imageTypes';

export interface NimboImageProps extends Omit<ImageProps, 'testID'> {
  testID?: string | null;
}

/** A remote or bundled image. Remote images are requested as WebP. */
export function NimboImage({ testID = 'image', ...props }: NimboImageProps) {
  return <Image {...props} testID={testID ?? undefined} />;
}

/** Warms the image cache; failures are ignored. */
NimboImage.preload = (sources?: readonly ({ uri?: unknown } | null | undefined)[]): void => {
  if (!Array.isArray(sources)) return;
  for (const source of sources) {
    if (typeof source?.uri === 'string') prefetchImage(source.uri);
  }
};
