import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Colours what a browser draws around the page, and what shows when the page is pulled. */
export function colorBrowserBars(color: string): void {
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  document.documentElement.style.backgroundColor = color;
}

/** Tells the browser what it reads aloud, and that there is nothing to translate. */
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
