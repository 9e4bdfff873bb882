/** No-op: in the browser, screen readers say what changes inside `aria-live`. */
export function announce(_text: string): void {}
