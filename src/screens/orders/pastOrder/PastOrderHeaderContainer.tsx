import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { BackButton } from '@/ui';
import { Typography, vp } from '@/ui/theme';

export function PastOrderHeaderContainer({ onBack }: { onBack: () => void }) {
  const t = useText();
  return (
    <View style={ScreenStyles.headerStyles}>
      <BackButton onPress={onBack} containerStyle={styles.back} />
      <Text role="heading" numberOfLines={1} style={Typography.h1}>
        {t('Order details')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ back: { position: 'absolute', left: vp(16) } });
