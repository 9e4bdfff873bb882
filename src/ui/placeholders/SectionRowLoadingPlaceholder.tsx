import { StyleSheet, View } from 'react-native';
import { Colors, Styles, vp } from '../theme';

/** The skeleton of a `SectionRow`. */
export function SectionRowLoadingPlaceholder() {
  return (
    <View style={styles.row}>
      <View style={styles.circle} />
      <View style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Styles.rowCenterItems,
    gap: vp(12),
    height: vp(60),
    marginVertical: vp(6),
    paddingHorizontal: vp(10),
    borderRadius: vp(20),
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
  },
  circle: {
    width: vp(42),
    height: vp(42),
    borderRadius: vp(21),
    borderWidth: 2,
    borderColor: Colors.backgroundPrimary50,
    backgroundColor: Colors.accentSecondary100,
  },
  bar: {
    width: '50%',
    height: vp(5),
    borderRadius: vp(14),
    backgroundColor: Colors.accentSecondary100,
  },
});
