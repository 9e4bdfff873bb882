/**
 * The props by which UI tests find an element. The browser sets no accessibility label, even when
 * it plays Android: a screen reader would announce it instead of the visible text.
 */
export function generateTestID(testID: string): { testID: string; accessibilityLabel?: string } {
  return { testID };
}
