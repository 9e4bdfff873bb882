import { showSystemDialog } from './systemDialog';
import { getSystemLabels } from './systemLabels';

/** Draws every type of in-app message as a plain dialog. */
export function showInAppMessage(json: string): void {
  const { header = 'Tovu', message } = JSON.parse(json) as { header?: string; message?: string };
  void showSystemDialog({
    layout: 'alert',
    title: header,
    message,
    buttons: [{ label: getSystemLabels().ok, result: undefined }],
    dismissal: { result: undefined },
  });
}
