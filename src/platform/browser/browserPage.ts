/** Colours what a browser draws around the page, and what shows when the page is pulled. */
export function colorBrowserBars(color: string): void {
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  document.documentElement.style.backgroundColor = color;
}

/** Tells the browser what it reads aloud, and that there is nothing to translate. */
export function setPageLanguage(languageCode: string): void {
  document.documentElement.lang = languageCode;
}
