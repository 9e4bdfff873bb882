export function selectionHaptic(): void {
  globalThis.navigator?.vibrate?.(10);
}
