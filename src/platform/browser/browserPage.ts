import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Sets the colour of a mobile browser's toolbars and of the overscroll area. */
export function colorBrowserBars(color: string): void {
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  document.documentElement.style.backgroundColor = color;
}

/** Sets `lang`, which screen readers and the browser's offer to translate rely on. */
export function setPageLanguage(languageCode: string): void {
  document.documentElement.lang = languageCode;
}

/**
 * The browser's form of `accessibilityViewIsModal`: keyboard and screen readers skip the view's
 * siblings, including those mounted later. Returns the undo.
 */
export function makeSiblingsInert(view: ComponentRef<typeof View> | null): () => void {
  const element = view as unknown as HTMLElement | null;
  const parent = element?.parentElement;
  if (!parent) return () => {};
  const setInert = (isInert: boolean) => {
    for (const child of parent.children) {
      if (child !== element) child.toggleAttribute('inert', isInert);
    }
  };
  const observer = new MutationObserver(() => setInert(true));
  observer.observe(parent, { childList: true });
  setInert(true);
  return () => {
    observer.disconnect();
    setInert(false);
  };
}
