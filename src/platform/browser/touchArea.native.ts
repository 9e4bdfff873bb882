import type { Insets, ViewProps } from 'react-native';

/** Lets a small button answer to touches beside it too. */
export function touchArea(margin: number | Insets): Pick<ViewProps, 'hitSlop'> {
  return { hitSlop: margin };
}
