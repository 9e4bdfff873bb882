import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type IconName, Toast, ToastIcon, type ToastKind } from '@/ui';
import { vp } from '@/ui/theme';

interface CartNoticeProps {
  /** Nothing is shown without one. */
  text?: string;
  iconName?: IconName;
  kind?: ToastKind;
  onPress?: () => void;
  /** Without it, a closed notice stays hidden for as long as it is mounted. */
  onClose?: () => void;
}

/** A toast of the cart with a close button. */
export function CartNotice({
  text,
  iconName = ToastIcon.notificationAttention,
  kind = 'info',
  onPress,
  onClose,
}: CartNoticeProps) {
  const [isClosed, setIsClosed] = useState(false);
  return (
    <Toast
      kind={kind}
      visible={Boolean(text) && !isClosed}
      text={text}
      iconName={iconName}
      shouldShowX
      handleClose={onClose ?? (() => setIsClosed(true))}
      onPress={onPress}
      style={styles.frame}
      containerStyle={styles.toast}
    />
  );
}

const styles = StyleSheet.create({
  frame: { paddingHorizontal: vp(16), paddingBottom: vp(8) },
  toast: { paddingVertical: vp(10) },
});
