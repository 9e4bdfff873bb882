import { useEffect } from 'react';
import { Keyboard, Modal, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { IS_IOS } from '../constants';
import { type OverlayProps, modalProps } from './overlayProps';

/**
 * Shows its children over the whole app. An iPhone refuses a `Modal` while a sheet or another one is
 * open, opening or closing, and React Native does not try again. A view in the window is always shown.
 */
export const Overlay = IS_IOS ? WindowOverlay : ModalOverlay;

function ModalOverlay(props: OverlayProps) {
  return <Modal {...props} {...modalProps} />;
}

function WindowOverlay({ visible, accessibilityLabel, testID, nativeID, children }: OverlayProps) {
  // Unlike a `Modal`, the window leaves the keyboard where it is: over the dialog's buttons.
  useEffect(() => {
    if (visible) Keyboard.dismiss();
  }, [visible]);
  if (!visible) return null;
  return (
    <FullWindowOverlay>
      <View
        role="dialog"
        aria-modal
        accessibilityViewIsModal
        {...{ accessibilityLabel, testID, nativeID }}
        style={StyleSheet.absoluteFill}
      >
        {children}
      </View>
    </FullWindowOverlay>
  );
}
