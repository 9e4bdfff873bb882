import { type RefObject, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { focusIfFree } from './focusIfFree';

/**
 * For an area whose content is replaced. When `shown` changes, what had the focus in it may be gone;
 * then the element with the returned ref gets it, or the text field inside that. While `shown` is
 * undefined, the new content is not ready.
 */
export function useReplacedFocus(
  area: RefObject<unknown>,
  shown: unknown,
): RefObject<ViewInstance | null> {
  const next = useRef<ViewInstance>(null);
  const last = useRef({ isInside: false, isByKeyboard: false });

  useEffect(() => {
    const remember = ({ target }: FocusEvent) => {
      const element = target as HTMLElement;
      const isInside = Boolean((area.current as HTMLElement | null)?.contains(element));
      last.current = { isInside, isByKeyboard: element.matches(':focus-visible') };
    };
    document.addEventListener('focusin', remember);
    return () => document.removeEventListener('focusin', remember);
  }, [area]);

  useEffect(() => {
    const element = next.current as unknown as HTMLElement | null;
    const { isInside, isByKeyboard } = last.current;
    if (shown === undefined || !element || !isInside) return;
    const field = element.querySelector('input');
    // After a tap, a text field would raise the keyboard.
    if (!field || isByKeyboard) focusIfFree(field ?? element);
  }, [shown]);

  return next;
}
