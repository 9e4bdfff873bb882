import { type RefObject, useRef } from 'react';
import type { ViewInstance } from 'react-native';

/** Does nothing: on a phone, the screen reader finds the next element by itself. */
export const useReplacedFocus = (
  _area: RefObject<unknown>,
  _shown: unknown,
): RefObject<ViewInstance | null> => useRef<ViewInstance>(null);
