import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type VersionByPlatformAndCodeFromHubConfigQuery,
  useVersionByPlatformAndCodeFromHubConfigQuery,
} from '@/api/operations.generated';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { makeSiblingsInert } from '@/platform/browser/browserPage';
import { APP_VERSION, IS_IOS, SPLASH_DURATION } from '@/platform/constants';
import { OS_NAME } from '@/platform/device/device';
import { openLink } from '@/platform/navigation/links';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddressCountryCode } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { ConfirmationModal } from '@/ui';
import { compareVersions } from './compareVersions';

/** The page to get a newer version from, if this one is below the minimum. */
function findRequiredUpdate(
  response: VersionByPlatformAndCodeFromHubConfigQuery,
): string | undefined {
  const { min, updateUrl } = response.versionByPlatformAndCode ?? {};
  if (!min || !updateUrl) return undefined;
  const versions = `currentVersion: ${APP_VERSION} minVersion: ${min}`;
  try {
    if (compareVersions(min, APP_VERSION) <= 0) return undefined;
    LOG.info(`A New app version is available ${versions}`);
    return updateUrl;
  } catch (error) {
    LOG.warn(`A force update failed for ${versions}`);
    LOG.error('Force update query failure', error);
    return undefined;
  }
}

async function openStore(updateUrl: string): Promise<void> {
  try {
    await openLink(updateUrl);
    LOG.info('Success redirect to Store');
  } catch (error) {
    LOG.error('Force update redirect failure', error);
  }
}

/** Blocks the app with a permanent dialog when its version is below the server's minimum. */
export function ForceUpdateController() {
  const t = useText();
  const isoCode = useAppSelector(selectDeliveryAddressCountryCode);
  const [checkedCountry, setCheckedCountry] = useState('');
  useEffect(() => {
    if (!isoCode) return;
    // Not cancelled on purpose: every country change gets its own version check.
    setTimeout(() => setCheckedCountry(isoCode), SPLASH_DURATION);
  }, [isoCode]);
  const { data } = useVersionByPlatformAndCodeFromHubConfigQuery({
    variables: { platform: OS_NAME, isoCode: checkedCountry },
    skip: !checkedCountry,
    fetchPolicy: 'no-cache',
  });

  // Kept for good: another country's lower minimum does not unblock the app.
  const [updateUrl, setUpdateUrl] = useState<string>();
  useEffect(() => {
    const required = data && findRequiredUpdate(data);
    if (required) requestAnimationFrame(() => setUpdateUrl(required));
  }, [data]);

  const overlay = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => (updateUrl ? makeSiblingsInert(overlay.current) : undefined), [updateUrl]);

  if (!updateUrl) return null;
  return (
    <View ref={overlay} accessibilityViewIsModal style={styles.overlay}>
      <ConfirmationModal
        open
        title={t('Update Available')}
        subtitle={t('An update to {appName} is available', { appName: APP_NAME })}
        rightButton={{
          label: t('Update'),
          onPress: () => void openStore(updateUrl),
        }}
        ignoreBackgroundPress
        disableCloseButton
        // iOS presents one modal at a time, and a screen may already have one open.
        disableRenderingModal={IS_IOS}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000020',
  },
});
