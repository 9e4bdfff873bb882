import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from './Icon';

const POSITIONS = [0, 1, 2];

interface EggShapesProps {
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A decorative three by three grid of the brand's egg shape. */
export function EggShapes({ color, style }: EggShapesProps) {
  return (
    <View style={style}>
      {POSITIONS.map((row) => (
        <View key={row} style={styles.row}>
          {POSITIONS.map((column) => (
            <Icon key={column} name="main-shape" size={40} color={color} style={styles.egg} />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  egg: { margin: 1, flexShrink: 0 },
});
