import { IS_ANDROID } from '@/platform/constants';

/** The props by which UI tests find an element; on Android they use the accessibility label. */
export function generateTestID(testID: string): { testID: string; accessibilityLabel?: string } {
  return IS_ANDROID ? { testID, accessibilityLabel: testID } : { testID };
}
