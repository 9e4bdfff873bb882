import { showAlert } from '@/platform/device/alert';
import { exitApp } from '@/platform/navigation/backButton';

/** Asks before the app closes. Returns true: the back press is handled. */
export function backAlert(title: string, cancelLabel: string): true {
  showAlert(title, '', [
    { text: cancelLabel, style: 'cancel' },
    { text: 'OK', onPress: exitApp },
  ]);
  return true;
}
