import { IS_ANDROID } from '@/platform/constants';

/** The properties by which automated tests find an element; on Android they go by its label. */
export function generateTestID(testID: string): { testID: string; accessibilityLabel?: string } {
  return IS_ANDROID ? { testID, accessibilityLabel: testID } : { testID };
}
