import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { generateTestID } from '../generateTestID';
import { Styles, Typography, vp } from '../theme';

interface PriceInfoRowProps {
  title: string;
  value: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  /** The suffix of the two texts' test identifiers. */
  testID?: string;
  /** Removes the padding at the sides. */
  wideContainer?: boolean;
}

/** One line of a price summary. */
export function PriceInfoRow({
  title,
  value,
  style,
  titleStyle,
  valueStyle,
  testID = '',
  wideContainer = false,
}: PriceInfoRowProps) {
  return (
    <View style={[styles.row, !wideContainer && Styles.paddingHorizontal16, style]}>
      <Text
        {...generateTestID(`price-info-row-title-${testID}`)}
        style={[styles.title, titleStyle]}
      >
        {title}
      </Text>
      <Text
        {...generateTestID(`price-info-row-value-${testID}`)}
        style={[styles.value, valueStyle]}
      >
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowBetweenCenterItems, width: '100%', gap: vp(12), paddingVertical: vp(6) },
  title: { ...Typography.subtitle2, flexShrink: 1 },
  value: { ...Typography.subtitle3, textAlign: 'right' },
});
