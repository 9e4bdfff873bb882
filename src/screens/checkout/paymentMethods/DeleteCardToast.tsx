import { defineMessage } from 'react-intl';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { Toast, ToastIcon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import type { DeleteStatus } from './useCardDeletion';

const DURATION_MS = 10_000;

const notices = {
  fulfilled: {
    message: defineMessage({ defaultMessage: 'Card successfully deleted!' }),
    kind: 'success',
  },
  rejected: {
    message: defineMessage({
      defaultMessage: 'We encountered an issue while deleting the card. Please try again.',
    }),
    kind: 'error',
  },
} as const;

interface DeleteCardToastProps {
  status: DeleteStatus;
  handleOnClose: () => void;
}

export function DeleteCardToast({ status, handleOnClose }: DeleteCardToastProps) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  if (status === 'idle' || status === 'loading') return null;

  const { message, kind } = notices[status];
  return (
    <Toast
      kind={kind}
      visible
      text={t(message)}
      iconName={kind === 'success' ? ToastIcon.checkTovu : undefined}
      shouldShowX
      autoClose
      miliseconds={DURATION_MS}
      handleClose={handleOnClose}
      style={[styles.toast, { top: top + vp(8) }]}
    />
  );
}

const styles = StyleSheet.create({
  toast: { ...Styles.width90Percent, position: 'absolute', left: '5%' },
});
