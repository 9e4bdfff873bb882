import * as Updates from 'expo-updates';
import type { ComponentType } from 'react';
import { showAlert } from '../device/alert';
import type { AppUpdateOptions, SyncResult } from './appUpdateTypes';

/** Only staff see this dialog, so it is not translated. */
function confirmUpdate(
  { title, appendReleaseDescription }: NonNullable<AppUpdateOptions['updateDialog']>,
  manifest: object | undefined,
): Promise<boolean> {
  const { extra } = (manifest ?? {}) as { extra?: { description?: string } };
  const description = appendReleaseDescription ? extra?.description : undefined;
  const message = ['It takes effect at the next start.', description].filter(Boolean).join('\n\n');
  return new Promise((resolve) =>
    showAlert(title, message, [
      { text: 'Ignore', style: 'cancel', onPress: () => resolve(false) },
      { text: 'Install', onPress: () => resolve(true) },
    ]),
  );
}

/** The native side verifies each update against the certificate given in `app.config.ts`. */
export const appUpdates = {
  /** `expo-updates` chooses the bundle before any script runs, and needs no wrapper. */
  wrap: (_options: AppUpdateOptions) => (component: ComponentType) => component,

  async sync({ deploymentKey, updateDialog }: AppUpdateOptions): Promise<SyncResult> {
    if (!Updates.isEnabled) return 'upToDate';
    await Updates.setExtraParamAsync('deployment-key', deploymentKey || null);
    const { isAvailable, isRollBackToEmbedded, manifest } = await Updates.checkForUpdateAsync();
    if (!isAvailable && !isRollBackToEmbedded) return 'upToDate';
    if (updateDialog && !(await confirmUpdate(updateDialog, manifest))) return 'ignored';
    await Updates.fetchUpdateAsync();
    return 'installed';
  },
};
