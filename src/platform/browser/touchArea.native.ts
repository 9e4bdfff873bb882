import type { Insets, ViewProps } from 'react-native';

/** Enlarges a small button's touch target by `margin`. */
export function touchArea(margin: number | Insets): Pick<ViewProps, 'hitSlop'> {
  return { hitSlop: margin };
}
