import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import {
  type VersionByPlatformAndCodeFromHubConfigQuery,
  useVersionByPlatformAndCodeFromHubConfigLazyQuery,
} from '@/api/operations.generated';
import { makeSiblingsInert } from '@/platform/browser/browserPage';
import { APP_VERSION, IS_IOS, SPLASH_DURATION } from '@/platform/constants';
import { OS_NAME } from '@/platform/device/device';
import { openLink } from '@/platform/navigation/links';
import { useAppSelector } from '@/state/access';
import { APP_NAME } from '@/state/enums/appNames';
import { selectDeliveryAddressCountryCode } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { ConfirmationModal } from '@/ui';
import { compareVersions } from './compareVersions';

function isOutdated({
  versionByPlatformAndCode,
}: VersionByPlatformAndCodeFromHubConfigQuery): boolean {
  const { min, updateUrl } = versionByPlatformAndCode ?? {};
  if (!min || !updateUrl) return false;
  const versions = `currentVersion: ${APP_VERSION} minVersion: ${min}`;
  try {
    if (compareVersions(min, APP_VERSION) <= 0) return false;
    LOG.info(`A New app version is available ${versions}`);
    return true;
  } catch (error) {
    LOG.warn(`A force update failed for ${versions}`);
    LOG.error('Force update query failure', error);
    return false;
  }
}

/** Blocks the app with a permanent dialog when its version is below the server's minimum. */
export function ForceUpdateController() {
  const { formatMessage } = useIntl();
  const isoCode = useAppSelector(selectDeliveryAddressCountryCode);
  const [isShown, setIsShown] = useState(false);
  const [fetchVersions, { data }] = useVersionByPlatformAndCodeFromHubConfigLazyQuery({
    fetchPolicy: 'no-cache',
    onCompleted: (response) => {
      if (isOutdated(response)) requestAnimationFrame(() => setIsShown(true));
    },
  });

  useEffect(() => {
    if (!isoCode) return;
    // Not cancelled on purpose: every country change gets its own version check.
    setTimeout(
      () => void fetchVersions({ variables: { platform: OS_NAME, isoCode } }),
      SPLASH_DURATION,
    );
  }, [isoCode, fetchVersions]);

  const overlay = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => (isShown ? makeSiblingsInert(overlay.current) : undefined), [isShown]);

  const openStore = async () => {
    const updateUrl = data?.versionByPlatformAndCode?.updateUrl;
    if (!updateUrl) return;
    try {
      await openLink(updateUrl);
      LOG.info('Success redirect to Store');
    } catch (error) {
      LOG.error('Force update redirect failure', error);
    }
  };

  if (!isShown) return null;
  return (
    <View ref={overlay} accessibilityViewIsModal style={styles.overlay}>
      <ConfirmationModal
        open
        title={formatMessage({ id: 'TrqZ9k', defaultMessage: 'Update Available' })}
        subtitle={formatMessage(
          { id: 'QQ7O6e', defaultMessage: 'An update to {appName} is available' },
          { appName: APP_NAME },
        )}
        rightButton={{
          label: formatMessage({ id: 'tTu7eR', defaultMessage: 'Update' }),
          onPress: () => void openStore(),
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
