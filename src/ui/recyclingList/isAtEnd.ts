import type { NativeScrollEvent } from 'react-native';

export type ScrollPosition = Pick<
  NativeScrollEvent,
  'contentOffset' | 'contentSize' | 'layoutMeasurement'
>;

/** Whether a vertical list has been scrolled as far as it goes, but for a rounded pixel. */
export const isAtEnd = ({ contentOffset, contentSize, layoutMeasurement }: ScrollPosition) =>
  contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
