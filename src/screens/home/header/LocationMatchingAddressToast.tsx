import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useDeviceLocationExceedsAddressDistance } from '@/screens/address/location/useDeviceLocationExceedsAddressDistance';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import { Toast } from '@/ui';
import { Styles, vp } from '@/ui/theme';

/**
 * Warns when the phone is far from the delivery address. Its position comes seconds after home has
 * opened, so the warning floats over the feed until it has its room above it.
 */
export function LocationMatchingAddressToast() {
  const t = useText();
  const config = useFeatureConfig('locationMatchingAddressThreshold');
  const metres = config?.metadata?.locationMatchingAddressThreshold ?? undefined;
  const isFar = useDeviceLocationExceedsAddressDistance(
    metres === undefined ? undefined : Number(metres),
  );
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !isFar) setIsClosed(false);
  const isShown = Boolean(config?.isEnabled) && isFar && !isClosed;
  const place = useRef<ComponentRef<typeof View>>(null);
  const hasRoom = useHeldInSight(isShown, place);

  // Also when the flag hides the warning.
  useEffect(() => {
    if (isFar) AnalyticsService.trackChangeLocationToastViewed();
  }, [isFar]);

  return (
    <View ref={place} collapsable={false}>
      <Toast
        kind="error"
        visible={isShown}
        text={t('The delivery address is different from your location.')}
        shouldShowX
        handleClose={() => setIsClosed(true)}
        style={hasRoom ? Styles.marginBottom8 : styles.floating}
        containerStyle={styles.toast}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute' },
  toast: { paddingVertical: vp(8) },
});
