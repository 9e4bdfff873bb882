import type { AlertButton, AlertOptions } from 'react-native';
import { showSystemDialog } from '../browser/system/systemDialog';
import { getSystemLabels } from '../browser/system/systemLabels';
import { IS_ANDROID } from '../constants';

/**
 * Shows the system's alert; without `buttons` it has "OK". Only its buttons close it, unless it is
 * `cancelable` on Android.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: Pick<AlertOptions, 'cancelable'>,
): void {
  const choices: AlertButton[] = buttons?.length ? buttons : [{}];
  void showSystemDialog({
    layout: 'alert',
    title,
    message,
    buttons: choices.map(({ text = getSystemLabels().ok, style, onPress }) => ({
      label: text,
      style,
      result: { onPress: onPress as (() => void) | undefined },
    })),
    dismissal: IS_ANDROID && options?.cancelable ? { result: { onPress: undefined } } : undefined,
  }).then(({ onPress }) => onPress?.());
}
