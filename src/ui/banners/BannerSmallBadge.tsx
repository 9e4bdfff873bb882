import { StyleSheet, type TextStyle, View } from 'react-native';
import { RichText } from '../richText/RichText';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

const WIDTH = 120;
const HEIGHT = 30;

interface BannerSmallBadgeProps {
  light?: boolean;
  /** An HTML fragment. */
  children?: string;
}

/** A ribbon across the top right corner of a small banner. */
export function BannerSmallBadge({ light = false, children }: BannerSmallBadgeProps) {
  if (!children) return null;
  const { accentPrimary500, backgroundPrimary50 } = Colors;
  const [ribbon, textColor] = light
    ? [backgroundPrimary50, accentPrimary500]
    : [accentPrimary500, backgroundPrimary50];
  const text: TextStyle = {
    ...Typography.subtitle1,
    fontFamily: undefined,
    textAlign: 'center',
    color: textColor,
  };
  return (
    <View style={styles.ribbon}>
      <View style={[styles.leftEnd, { borderRightColor: ribbon }]} />
      <View style={[styles.band, { backgroundColor: ribbon }]} />
      <View style={[styles.rightEnd, { borderBottomColor: ribbon }]} />
      <View style={[StyleSheet.absoluteFill, Styles.centerContent]}>
        <RichText text={children} stylesheet={{ p: text }} style={styles.text} />
      </View>
    </View>
  );
}

// The ends are triangles: boxes without a size, of which only two borders show.
const end = { width: 0, height: 0, borderColor: 'transparent' } as const;

const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    top: 2,
    right: -16,
    width: WIDTH,
    height: HEIGHT,
    flexDirection: 'row',
    transform: [{ rotate: '30deg' }],
  },
  leftEnd: { ...end, borderTopWidth: HEIGHT, borderRightWidth: 51.96 },
  band: { flex: 1, marginLeft: -1 },
  rightEnd: { ...end, borderRightWidth: 17, borderBottomWidth: HEIGHT, marginLeft: -1 },
  text: {
    marginLeft: vp(28),
    marginTop: vp(2),
    maxWidth: WIDTH - vp(45),
    maxHeight: Typography.subtitle1.lineHeight,
    overflow: 'hidden',
  },
});
