import { useState } from 'react';
import { useText } from '@/i18n/useText';
import { IS_ANDROID_13_OR_HIGHER } from '@/platform/constants';
import { copyToClipboard } from '@/platform/device/clipboard';
import { IS_BROWSER } from '@/platform/device/device';
import { useRequest } from '@/state/useRequest';

/** Copies a text to the clipboard; `notice` is for the `Toast` that says so. */
export function useCopy() {
  const t = useText();
  const [visible, setVisible] = useState(false);
  const [copy] = useRequest(copyToClipboard, {
    // From version 13 on, Android shows a notice of its own, which the played phone lacks.
    onDone: (isCopied) => setVisible(isCopied && (IS_BROWSER || !IS_ANDROID_13_OR_HIGHER)),
  });
  const notice = {
    kind: 'info' as const,
    visible,
    text: t('Copied!'),
    shouldShowX: true,
    autoClose: true,
    handleClose: () => setVisible(false),
  };
  return { copy, notice };
}
