/**
 * The properties by which automated tests find an element. A screen reader in the browser reads
 * the words on the screen, so no label is set here, whichever phone is played.
 */
export function generateTestID(testID: string): { testID: string; accessibilityLabel?: string } {
  return { testID };
}
