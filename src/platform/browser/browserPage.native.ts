// A phone draws the app under its own bars and knows the app's language.

export function colorBrowserBars(_color: string): void {}

export function setPageLanguage(_languageCode: string): void {}
