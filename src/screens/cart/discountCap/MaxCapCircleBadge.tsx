/*
 * Draws a ring with a short title inside, one word per line. Callers can scale it down through the
 * size, border and margin props.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface MaxCapCircleBadgeProps {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  size?: number;
  borderWidth?: number;
  marginBottom?: number;
}

export function MaxCapCircleBadge({
  title,
  titleStyle,
  size = vp(112),
  borderWidth = 8,
  marginBottom = 16,
}: MaxCapCircleBadgeProps) {
  // A radius of half the side makes the square a circle, so it must be derived from size: 48 gives
  // 24.
  const circle = { width: size, height: size, borderRadius: size / 2, borderWidth, marginBottom };
  // Each space becomes a line break, and the line limit is the word count: "30% OFF" gets two
  // lines. A word too wide for the ring then shrinks instead of wrapping.
  return (
    <View style={[styles.badge, circle]}>
      <Text
        adjustsFontSizeToFit
        numberOfLines={title.split(' ').length}
        style={[styles.title, titleStyle]}
      >
        {title.replaceAll(' ', '\n')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { ...Styles.centerContent, borderColor: Colors.accentSecondary300 },
  title: {
    ...Typography.hero1,
    maxWidth: '95%',
    maxHeight: '86%',
    color: Colors.accentSecondary300,
    textAlign: 'center',
  },
});
