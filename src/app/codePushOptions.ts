import { buildSettings } from '@/platform/buildSettings';
import { IS_ANDROID, IS_PRODUCTION } from '@/platform/constants';
import { appUpdates } from '@/platform/services/appUpdates';
import type { AppUpdateOptions } from '@/platform/services/appUpdateTypes';

const { CODEPUSH_DEPLOYMENT_KEY_ANDROID, CODEPUSH_DEPLOYMENT_KEY_IOS } = buildSettings;

/** Updates are checked once, after the splash, and installed at the next start. */
export const codePushOptions: AppUpdateOptions = {
  checkFrequency: 'manual',
  deploymentKey: IS_ANDROID ? CODEPUSH_DEPLOYMENT_KEY_ANDROID : CODEPUSH_DEPLOYMENT_KEY_IOS,
  updateDialog: IS_PRODUCTION
    ? undefined
    : { title: 'An  update is available!', appendReleaseDescription: true },
  installMode: 'onNextRestart',
  mandatoryInstallMode: 'onNextRestart',
};

export default appUpdates.wrap(codePushOptions);
