import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IS_ANDROID } from '@/platform/constants';
import { EGG_BANNER_IMAGE_HEIGHT, EGG_BANNER_IMAGE_WIDTH } from '@/screens/widgets';
import { CATEGORY_WIDTH_SWIMLANE, LoadingView, Pulse, Screen } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

/** The skeleton of the feed's usual start: the carousel, a lane's header and two lanes. */
export function HomePlaceholders() {
  return (
    <LoadingView style={styles.cover}>
      <Screen>
        <View style={styles.carousel}>
          <EggBannerWidgetPlaceholder animate />
          <Pulse style={styles.neighbours}>
            <View style={[styles.grey, styles.neighbour]} />
            <View style={[styles.grey, styles.neighbour]} />
          </Pulse>
        </View>
        <Pulse style={styles.laneHeader}>
          <View style={[styles.grey, styles.laneTitle]} />
          <View style={[styles.grey, styles.laneLink]} />
        </Pulse>
        <ProductCardSwimlanePlaceholder />
        <View style={styles.secondLane}>
          <ProductCardSwimlanePlaceholder />
        </View>
      </Screen>
    </LoadingView>
  );
}

interface EggBannerWidgetPlaceholderProps {
  width?: number;
  height?: number;
  animate?: boolean;
  style?: StyleProp<ViewStyle>;
}

function EggBannerWidgetPlaceholder({
  width = vp(310),
  height = vp(320),
  animate = false,
  style,
}: EggBannerWidgetPlaceholderProps) {
  return (
    <Pulse isOn={animate} style={[styles.grey, styles.eggCard, { width, height }, style]}>
      <View style={[styles.accent, styles.egg]} />
      <View style={styles.marks}>
        <View style={[styles.accent, styles.mark, styles.currentMark]} />
        <View style={[styles.accent, styles.mark]} />
        <View style={[styles.accent, styles.mark]} />
      </View>
      <View style={styles.eggFoot}>
        <View style={[styles.accent, styles.eggTitle]} />
        <View style={[styles.accent, styles.eggButton]} />
      </View>
    </Pulse>
  );
}

const CARDS = [0, 1, 2, 3];
const ONE_LINE_CARD = 2;

function ProductCardSwimlanePlaceholder() {
  return (
    <Pulse style={styles.lane}>
      {CARDS.map((card) => (
        <View key={card} style={styles.card}>
          <View style={[styles.grey, styles.picture]}>
            <View style={[styles.accent, styles.product]} />
          </View>
          <View style={[styles.grey, styles.firstLine]} />
          {card !== ONE_LINE_CARD && <View style={[styles.grey, styles.secondLine]} />}
        </View>
      ))}
    </Pulse>
  );
}

const SIDE = CATEGORY_WIDTH_SWIMLANE;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  grey: { backgroundColor: Colors.accentSecondary100 },
  accent: { backgroundColor: Colors.accentSecondary500, opacity: 0.5 },

  carousel: { alignItems: 'center', paddingTop: vp(10) },
  neighbours: {
    ...Styles.row,
    ...Styles.spaceBetween,
    position: 'absolute',
    left: vp(-60),
    right: vp(-60),
    height: vp(150),
    alignItems: 'flex-end',
  },
  neighbour: { width: vp(90), height: vp(90), borderRadius: vp(45) },
  eggCard: {
    alignItems: 'center',
    paddingTop: vp(9),
    borderRadius: 32,
    borderTopLeftRadius: vp(120),
    borderTopRightRadius: vp(120),
  },
  egg: { width: EGG_BANNER_IMAGE_WIDTH, height: EGG_BANNER_IMAGE_HEIGHT, borderRadius: vp(120) },
  marks: { ...Styles.row, gap: vp(6), marginTop: vp(17) },
  mark: { width: vp(8), height: vp(8), borderRadius: vp(4) },
  currentMark: { width: vp(20) },
  eggFoot: { ...Styles.flexCenterContent, gap: 12 },
  eggTitle: { width: 150, height: 22, borderRadius: 8 },
  eggButton: { width: 130, height: 35, borderRadius: 16 },

  laneHeader: {
    ...Styles.rowBetweenCenterItems,
    height: vp(58),
    marginBottom: vp(IS_ANDROID ? 28 : 16),
    paddingHorizontal: vp(15),
  },
  laneTitle: { width: 105, height: 30, borderRadius: 8 },
  laneLink: { width: 78, height: 18, borderRadius: 8 },
  lane: { ...Styles.row, gap: vp(12), width: '110%', marginLeft: vp(15) },
  secondLane: { marginTop: vp(IS_ANDROID ? 5 : 18) },
  card: { width: SIDE, height: IS_ANDROID ? vp(141) : 141 },
  picture: { ...Styles.centerContent, height: SIDE, borderRadius: vp(10) },
  product: { width: SIDE * 0.9, height: SIDE * 0.9, borderRadius: SIDE / 2 },
  firstLine: { height: vp(12), marginTop: vp(5), borderRadius: 5 },
  secondLine: { width: '65%', height: vp(9), marginTop: vp(4), marginLeft: '25%', borderRadius: 5 },
});
