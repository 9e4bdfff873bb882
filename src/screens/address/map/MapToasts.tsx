/*
 * Renders the toasts of the map: a notice whose text is picked by key from a message table, and a
 * message whose visibility follows `isOutside` and the keyboard. The parent decides which notice
 * shows and hears through `onClose` that it has closed.
 */
import { defineMessages } from 'react-intl';
import { useText } from '@/i18n/useText';
import { useKeyboard } from '@/platform/device/useKeyboard';
import { Toast } from '@/ui';

const notices = defineMessages({
  ONLY_SIGN_OUT: {
    defaultMessage:
      'You are being logged out of this store. Please sign in/sign up in the new store you have selected. Thank you!',
  },
  BOTH: {
    defaultMessage:
      'You are being logged out of this store and your cart will be cleared. Please sign in/sign up in the new store you have selected. Thank you!',
  },
  ERROR: { defaultMessage: 'Something went wrong. Please try again later.' },
});

/**
 * Derived from the table, so a caller can't ask for a notice that has no message.
 */
export type MapNotice = keyof typeof notices;

interface MapNotificationToastProps {
  notice?: MapNotice;
  onClose: () => void;
}

/** Closes by itself after five seconds. */
export function MapNotificationToast({ notice, onClose }: MapNotificationToastProps) {
  const t = useText();
  // Has to stay below the hook, because React needs the same hooks to run on each render.
  if (!notice) return null;
  return (
    <Toast
      key={notice}
      kind={notice === 'ERROR' ? 'error' : 'warning'}
      visible
      autoClose
      handleClose={onClose}
      text={t(notices[notice])}
    />
  );
}

export function OutsideAreaToast({ isOutside }: { isOutside: boolean }) {
  const t = useText();
  const { keyboardShown } = useKeyboard();
  return (
    <Toast
      kind="error"
      visible={isOutside && !keyboardShown}
      text={t("We are sorry but you're outside of our delivery area.")}
    />
  );
}
