import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { TOAST_BOTTOM_OFFSET } from '@/navigation/tabBarLayout';
import { useDeviceLocationExceedsAddressDistance } from '@/screens/address/location/useDeviceLocationExceedsAddressDistance';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import { FloatingToast, Toast } from '@/ui';
import { vp } from '@/ui/theme';
import { useNoticeRoom } from '../notices/useNoticeRoom';

/**
 * Warns when the phone is far from the delivery address. Its position comes seconds after home has
 * opened, so the warning floats until it has its room above the feed: at the bottom, since the feed's
 * own notice is at its top.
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
  const { hasRoom, closeRoom, room } = useNoticeRoom(isShown);

  // Also when the flag hides the warning.
  useEffect(() => {
    if (isFar) AnalyticsService.trackChangeLocationToastViewed();
  }, [isFar]);

  const toast = {
    kind: 'error',
    visible: isShown,
    text: t('The delivery address is different from your location.'),
    containerStyle: styles.toast,
    handleClose: () => {
      setIsClosed(true);
      closeRoom();
    },
  } as const;
  return (
    <>
      <View {...room}>{hasRoom && <Toast {...toast} shouldShowX style={styles.inPage} />}</View>
      {!hasRoom && <FloatingToast {...toast} bottom={TOAST_BOTTOM_OFFSET} />}
    </>
  );
}

const styles = StyleSheet.create({
  inPage: { marginBottom: vp(8), paddingHorizontal: vp(16) },
  toast: { paddingVertical: vp(8) },
});
