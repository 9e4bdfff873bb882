import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { openLocationSettings } from '@/platform/device/location';
import { LOG } from '@/state/log/logger';
import { useRequest } from '@/state/useRequest';
import { GeneralButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface LocationServiceDialogProps {
  isOpen: boolean;
  onClose: () => void;
}

/** Leads to the system's settings, when the app may not read the phone's position. */
export function LocationServiceDialog({ isOpen, onClose }: LocationServiceDialogProps) {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const [openSettings] = useRequest(openLocationSettings, {
    onDone: onClose,
    onError: (error) => {
      LOG.warn(`Could not open device location settings: ${(error as Error).message}`);
      onClose();
    },
  });
  if (!isOpen) return null;

  const title = t('Location Services');

  return (
    <View role="dialog" aria-label={title} style={[styles.panel, { paddingBottom: bottom }]}>
      <Text role="heading" style={[Typography.hero2, Styles.centerText]}>
        {title}
      </Text>
      <Text style={styles.body}>
        {t(
          'We recommend adjusting Location Services in your Settings so we can find your delivery area quickly and show you when our riders are nearby!',
        )}
      </Text>
      <GeneralButton label={t('Settings')} onPress={openSettings} />
      <GeneralButton
        variant="plain"
        testID="maybe-later"
        label={t('Maybe later')}
        onPress={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: vp(20),
    paddingTop: vp(24),
    borderTopLeftRadius: MEDIUM_BORDER_RADIUS,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    backgroundColor: Colors.backgroundPrimary10,
    boxShadow: '0px 1px 6px rgba(0, 22, 41, 0.2)',
  },
  body: { ...Typography.body315, ...Styles.centerText, marginTop: vp(10), marginBottom: vp(20) },
});
