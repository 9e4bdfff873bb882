import { StyleSheet } from 'react-native';
import { NimboImage } from '@/ui';
import { vp } from '@/ui/theme';

export function CountryFlag({ uri }: { uri: string }) {
  return uri ? <NimboImage source={{ uri }} contentFit="cover" style={styles.flag} /> : null;
}

const styles = StyleSheet.create({ flag: { width: vp(28), height: vp(20), borderRadius: 4 } });
