import { StyleSheet } from 'react-native';
import { Divider } from '@/ui';
import { vp } from '@/ui/theme';

export function RowDivider() {
  return <Divider style={styles.divider} />;
}

const styles = StyleSheet.create({ divider: { marginTop: vp(8), marginBottom: vp(8) } });
