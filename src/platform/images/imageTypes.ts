import type { ImageProps as ExpoImageProps, ImageSource } from 'expo-image';
import type { RefCallback } from 'react';

/** A bundled image, or a remote one with its request options. */
export type PictureSource = number | ImageSource;

/** The part of `expo-image` that both forms of `Image` support. */
export interface ImageProps extends Pick<
  ExpoImageProps,
  'contentFit' | 'onLoadEnd' | 'priority' | 'recyclingKey' | 'style' | 'testID'
> {
  ref?: RefCallback<unknown>;
  source?: PictureSource;
  onLoad?: () => void;
  onError?: () => void;
}
