import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HORIZONTAL_SIZE, LAYOUT_SIZES } from '../productCard/productCardSizes';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';
import { getPlaceholderRectStyle } from './placeholderRectStyle';

interface ProductCardPlaceholderProps {
  horizontal?: boolean;
  size?: keyof typeof LAYOUT_SIZES;
  marginRight?: number;
  style?: StyleProp<ViewStyle>;
}

/** Width, height, corner radius, and how far the bar is moved to the right and down. */
type Bar = [width: number, height: number, radius: number, right: number, down: number];

const drawBar = ([width, height, radius, right, down]: Bar) => (
  <View
    key={`${width} ${down}`}
    style={[getPlaceholderRectStyle(right, down, radius), { width, height }]}
  />
);

/** The skeleton of one product card. */
export function ProductCardPlaceholder({
  horizontal = false,
  size = 'small',
  marginRight,
  style,
}: ProductCardPlaceholderProps) {
  if (horizontal) return <HorizontalPlaceholder style={style} />;

  const { width, height } = { ...HORIZONTAL_SIZE, ...LAYOUT_SIZES[size] };
  const texts: Bar[] = [
    [width - 23, 12, 5, 10, 6],
    [width - 53, 12, 5, 10, 8],
    [40, 10, 5, 10, 10],
  ];
  const priceAndButton: Bar[] = [
    [width / 2, 20, 10, 10, -18],
    [width - 18, 34, vp(8), 6, -10],
  ];
  return (
    <View style={[styles.card, styles.vertical, { width, height, marginRight }, style]}>
      <View style={[getPlaceholderRectStyle(), { width, height: width }]} />
      <View style={Styles.flexSpaceBetween}>
        <View>{texts.map(drawBar)}</View>
        <View>{priceAndButton.map(drawBar)}</View>
      </View>
    </View>
  );
}

function HorizontalPlaceholder({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[style, styles.card, styles.horizontal]}>
      <View style={[getPlaceholderRectStyle(), styles.picture]} />
      <View style={styles.textColumn}>
        <View>
          {drawBar([vp(140), vp(20), 10, 0, 0])}
          <View style={Styles.marginBottom10}>{drawBar([vp(40), vp(16), 10, 0, 4])}</View>
        </View>
        <View style={Styles.rowBetweenCenterItems}>
          {drawBar([vp(50), vp(24), 10, 0, 0])}
          {drawBar([82, 34, 20, -3, 0])}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 21,
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
    backgroundColor: Colors.backgroundPrimary50,
    overflow: 'hidden',
  },
  vertical: { marginBottom: 12 },
  horizontal: { ...HORIZONTAL_SIZE, flexDirection: 'row', marginBottom: vp(15) },
  picture: { width: vp(107), height: '100%' },
  textColumn: {
    flex: 1,
    justifyContent: 'space-between',
    padding: vp(10),
    paddingBottom: vp(7),
  },
});
