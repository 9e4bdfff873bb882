import type { Insets, ViewProps } from 'react-native';
import './touchArea.css';

/** Lets a small button answer to touches beside it too: in the browser, a fingertip wide. */
export function touchArea(_margin: number | Insets): Pick<ViewProps, 'hitSlop'> {
  return { dataSet: { touchArea: '' } } as object;
}
