import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { BackButton } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

interface AddressHeaderProps {
  /** Without it there is no back button. */
  onBackPress?: () => void;
}

export function AddressHeader({ onBackPress }: AddressHeaderProps) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { marginTop: top }]}>
      {onBackPress && <BackButton onPress={onBackPress} containerStyle={styles.back} />}
      <Text role="heading" style={Typography.hero3}>
        {t('Add Address')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...Styles.centerContent, height: vp(56) },
  back: { position: 'absolute', left: vp(6), width: vp(40), height: vp(40) },
});
