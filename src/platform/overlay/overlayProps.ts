import type { ReactNode } from 'react';

export interface OverlayProps {
  visible: boolean;
  /** Android's back button, and Escape in the browser. */
  onRequestClose?: () => void;
  accessibilityLabel?: string;
  testID?: string;
  nativeID?: string;
  children?: ReactNode;
}

export const modalProps = {
  animationType: 'none',
  transparent: true,
  statusBarTranslucent: true,
  navigationBarTranslucent: true,
} as const;
