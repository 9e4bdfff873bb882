import { IS_ANDROID } from '@/platform/constants';

/**
 * The props by which UI tests find an element; on Android they use the accessibility label.
 * That label would replace a control's name, so a control and what is inside it take a plain
 * `testID`, unless the control sets its own label after these props.
 */
export function generateTestID(testID: string): { testID: string; accessibilityLabel?: string } {
  return IS_ANDROID ? { testID, accessibilityLabel: testID } : { testID };
}
