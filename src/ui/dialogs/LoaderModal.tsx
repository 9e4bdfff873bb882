import { Modal, StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { IS_IOS } from '@/platform/constants';
import { CircularProgressBar } from '../progress/CircularProgressBar';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

interface LoaderModalProps {
  visible: boolean;
  title?: string;
  subtitle?: string;
}

const ignoreBackButton = () => undefined;

/** Blocks the screen that it is a child of during a long operation; only its owner can hide it. */
export function LoaderModal({ visible, title, subtitle }: LoaderModalProps) {
  const t = useText();
  const heading = title || t('Processing...');
  const overlay = (
    <View style={styles.overlay}>
      <View style={styles.card}>
        <Text style={[Typography.hero3, Styles.centerText]}>{heading}</Text>
        <Text style={styles.subtitle}>{subtitle || t('Hang tight')}</Text>
        <CircularProgressBar />
      </View>
    </View>
  );
  // An iPhone loses a `Modal` that opens while a sheet closes, and one that is hidden while it opens
  // stays for good.
  if (IS_IOS) {
    return visible ? (
      <View
        role="dialog"
        aria-modal
        accessibilityViewIsModal
        aria-label={heading}
        style={[StyleSheet.absoluteFill, styles.inFront]}
      >
        {overlay}
      </View>
    ) : null;
  }
  return (
    <Modal
      visible={visible}
      accessibilityLabel={heading}
      onRequestClose={ignoreBackButton}
      animationType="fade"
      transparent
      statusBarTranslucent
      navigationBarTranslucent
    >
      {overlay}
    </Modal>
  );
}

const styles = StyleSheet.create({
  inFront: { zIndex: 1 },
  overlay: { ...Styles.flexCenterContent, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  card: {
    ...Styles.centerContent,
    width: '85%',
    height: vp(250),
    paddingHorizontal: vp(16),
    borderRadius: vp(30),
    backgroundColor: Colors.white,
  },
  subtitle: { ...Typography.body2, ...Styles.centerText, marginTop: vp(3), marginBottom: vp(12) },
});
