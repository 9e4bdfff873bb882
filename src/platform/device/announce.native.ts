import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text once it has finished what it is saying. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
