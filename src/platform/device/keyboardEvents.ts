export type KeyboardEventName = 'keyboardWillShow' | 'keyboardDidShow' | 'keyboardDidHide';

/** A browser's own bars cover less than this. */
const MIN_KEYBOARD_HEIGHT = 150;

/** A page has no keyboard events: an on-screen keyboard shows as a shrunken visual viewport. */
export function listenToKeyboard(event: KeyboardEventName, listener: () => void): () => void {
  const viewport = window.visualViewport;
  if (!viewport) return () => undefined;
  const isCovered = () =>
    window.innerHeight - viewport.height * viewport.scale > MIN_KEYBOARD_HEIGHT;
  let isShown = isCovered();
  const onResize = () => {
    if (isShown === isCovered()) return;
    isShown = !isShown;
    if (isShown === (event !== 'keyboardDidHide')) listener();
  };
  viewport.addEventListener('resize', onResize);
  return () => viewport.removeEventListener('resize', onResize);
}
