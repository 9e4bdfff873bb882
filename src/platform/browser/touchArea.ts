import type { Insets, ViewProps } from 'react-native';
import './touchArea.css';

/** Enlarges a small button's touch target; in the browser always to 44 px. */
export function touchArea(_margin: number | Insets): Pick<ViewProps, 'hitSlop'> {
  return { dataSet: { touchArea: '' } } as object;
}
