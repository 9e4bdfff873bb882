import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { TypographyBase, vp } from '@/ui/theme';

/** Sizes follow the width of the screen and are rarely whole. */
const round = (size = 0) => Math.round(size * 10) / 10;

export function TypographyContainer() {
  return (
    <View style={styles.list}>
      {Object.entries<TextStyle>(TypographyBase).map(([name, style]) => (
        <Text key={name} style={style}>
          {[`${name}: ${round(style.fontSize)}px,`, style.fontWeight, style.fontFamily]
            .filter(Boolean)
            .join(' ')}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: vp(14), padding: vp(16) } });
