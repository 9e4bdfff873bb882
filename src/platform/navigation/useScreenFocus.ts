import { type RefObject, useEffect, useRef } from 'react';
import { focusIfFree } from '../browser/focusIfFree';
import { runAfterInteractions } from './interactions';

interface ScreenState {
  isFocused: boolean;
  isDialog: boolean;
  /** The pages that a stack starts with leave the focus where it is. */
  isInitial: boolean;
}

/** Calls `onHeading` with the screen's title, which may still have to load. Returns the undo. */
function whenHeadingShows(
  screen: HTMLElement,
  onHeading: (heading: HTMLElement) => void,
): () => void {
  const observer = new MutationObserver(find);
  function find() {
    const heading = screen.querySelector<HTMLElement>('h1');
    if (!heading) return;
    observer.disconnect();
    onHeading(heading);
  }
  observer.observe(screen, { childList: true, subtree: true });
  find();
  return () => observer.disconnect();
}

/**
 * Moves the keyboard's focus to a screen's heading when the screen opens, and back to what opened
 * the next one when that closes. Covering or closing a screen takes the focus from what is in it, and
 * gives it to nothing. A dialog is also named after its heading.
 */
export function useScreenFocus(
  element: RefObject<HTMLElement | null>,
  { isFocused, isDialog, isInitial }: ScreenState,
): void {
  const lastFocused = useRef<HTMLElement>(null);

  useEffect(() => {
    const screen = element.current;
    const remember = ({ target }: FocusEvent) => {
      lastFocused.current = target as HTMLElement;
    };
    screen?.addEventListener('focusin', remember);
    return () => screen?.removeEventListener('focusin', remember);
  }, [element]);

  useEffect(() => {
    const screen = element.current;
    const opener = lastFocused.current;
    if (!screen || !isFocused || (isInitial && !isDialog && !opener)) return;
    let stopWaiting: (() => void) | undefined;
    const cancel = runAfterInteractions(() => {
      // Not back to a text field, which would raise the keyboard.
      if (opener?.isConnected && !opener.matches('input, textarea')) return focusIfFree(opener);
      stopWaiting = whenHeadingShows(screen, (heading) => {
        if (isDialog) screen.ariaLabel = heading.textContent;
        focusIfFree(heading);
      });
    });
    return () => {
      cancel();
      stopWaiting?.();
    };
  }, [element, isFocused, isDialog, isInitial]);
}
