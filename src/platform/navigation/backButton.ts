import { IS_ANDROID } from '../constants';
import { navigationRef } from './navigationRef';

const listeners: (() => void)[] = [];

/** As on Android, the last listener handles the press; without one, navigation goes back. */
function pressBackButton(): void {
  const listener = listeners.at(-1);
  if (listener) listener();
  else if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** An iPhone has no back button, but there Escape closes a sheet, as VoiceOver's gesture does. */
const isSheetInFront = () =>
  [...document.querySelectorAll('.stack-screen[role=dialog]')].some(
    (sheet) => !sheet.closest('[inert]'),
  );

// An open `Modal` or system dialog stops the event before it gets here.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape' && (IS_ANDROID || isSheetInFront())) pressBackButton();
});

/**
 * Handles Android's back button (the Escape key in the browser), overriding earlier listeners.
 * Returns the unsubscribe function.
 */
export function listenToBackButton(listener: () => void): () => void {
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.lastIndexOf(listener), 1);
  };
}

/** The played phone has no launcher to leave to, so the app starts again. */
export function exitApp(): void {
  window.location.reload();
}
