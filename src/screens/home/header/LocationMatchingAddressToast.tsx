import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useDeviceLocationExceedsAddressDistance } from '@/screens/address/location/useDeviceLocationExceedsAddressDistance';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import { Toast } from '@/ui';
import { Styles, vp } from '@/ui/theme';

/** Warns when the phone is far from the delivery address. */
export function LocationMatchingAddressToast() {
  const t = useText();
  const config = useFeatureConfig('locationMatchingAddressThreshold');
  const metres = config?.metadata?.locationMatchingAddressThreshold ?? undefined;
  const isFar = useDeviceLocationExceedsAddressDistance(
    metres === undefined ? undefined : Number(metres),
  );
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !isFar) setIsClosed(false);

  // Also when the flag hides the warning.
  useEffect(() => {
    if (isFar) AnalyticsService.trackChangeLocationToastViewed();
  }, [isFar]);

  return (
    <Toast
      kind="error"
      visible={config?.isEnabled && isFar && !isClosed}
      text={t('The delivery address is different from your location.')}
      shouldShowX
      handleClose={() => setIsClosed(true)}
      style={Styles.marginBottom8}
      containerStyle={styles.toast}
    />
  );
}

const styles = StyleSheet.create({
  toast: { paddingVertical: vp(8) },
});
