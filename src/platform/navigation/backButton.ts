import { IS_ANDROID } from '../constants';
import { navigationRef } from './navigationRef';

const listeners: (() => void)[] = [];

/** An Android phone asks whoever registered last; when nobody did, the screen itself goes back. */
function pressBackButton(): void {
  const listener = listeners.at(-1);
  if (listener) listener();
  else if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

// An open dialog takes the key for itself before it reaches the window.
if (IS_ANDROID) {
  window.addEventListener('keyup', ({ key }) => {
    if (key === 'Escape') pressBackButton();
  });
}

/**
 * Takes the presses of Android's back button, the Escape key in the browser, from all who
 * registered before; gives back the function that ends it.
 */
export function listenToBackButton(listener: () => void): () => void {
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.lastIndexOf(listener), 1);
  };
}
