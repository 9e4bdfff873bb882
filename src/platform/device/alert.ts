import type { AlertButton } from 'react-native';
import { showSystemDialog } from '../browser/system/systemDialog';
import { getSystemLabels } from '../browser/system/systemLabels';

/** Shows the system's alert, which only its buttons close; without `buttons` it has "OK". */
export function showAlert(title: string, message?: string, buttons?: AlertButton[]): void {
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
  }).then(({ onPress }) => onPress?.());
}
