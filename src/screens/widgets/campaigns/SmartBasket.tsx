/*
 * Draws a promotional card with a title, an optional subtitle and up to four product pictures in
 * two staggered columns. The exported component settles the data first: it cuts a long list or
 * puts blank slots in place of an empty one, then hands the result to the inner component and lays
 * a tag over the corner. The inner component draws one tile per entry and takes its vertical shift
 * from the entry's place in the list.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { Icon, NimboImage, RichText, Tag, TagPosition } from '@/ui';
import { Colors, Styles, Typography, vp, WINDOW_WIDTH } from '@/ui/theme';

const SLOT_COUNT = 4;
const EMPTY_SLOTS = Array.from({ length: SLOT_COUNT }, () => undefined);

interface SmartBasketProps {
  headTitle?: string;
  /** An HTML fragment. */
  subTitle?: string;
  /**
   * An undefined entry is drawn as a blank tile, which is how the empty card keeps its grid.
   */
  data: readonly (InventoryProduct | undefined)[];
  backgroundColor?: string;
  titleColor?: string;
}

interface SmartBasketContainerProps extends Omit<SmartBasketProps, 'data'> {
  data?: readonly InventoryProduct[];
  adCampaignTagLabel?: string;
}

/** The card of a ready-made basket; the caller makes it pressable. */
export function SmartBasketContainer({
  data = [],
  adCampaignTagLabel,
  ...basket
}: SmartBasketContainerProps) {
  // Seven products become the first four and two stay two, while an empty list becomes four blank
  // tiles.
  return (
    <View testID="smart-basket" style={Styles.centerContent}>
      <SmartBasket {...basket} data={data.length ? data.slice(0, SLOT_COUNT) : EMPTY_SLOTS} />
      <Tag small position={TagPosition.bottomRight}>
        {adCampaignTagLabel}
      </Tag>
    </View>
  );
}

function SmartBasket({ headTitle, subTitle, data, backgroundColor, titleColor }: SmartBasketProps) {
  // An empty string falls back to the default as well, which `??` would let through.
  const color = titleColor || Colors.accentSecondary300;
  return (
    <View style={[styles.card, { backgroundColor: backgroundColor || Colors.highlightPrimary200 }]}>
      <Text style={[styles.title, { color }]}>{headTitle}</Text>
      <View style={styles.subTitle}>
        {subTitle ? <Icon name="smart-basket" color={color} /> : null}
        <RichText text={subTitle} stylesheet={{ p: { ...Typography.boldButtonsText, color } }} />
      </View>
      <View style={styles.grid}>
        {data.map((product, slot) => (
          <View key={product?.id ?? slot} style={[styles.tile, styles.filled, stagger[slot]]}>
            {product && (
              <NimboImage
                source={{ uri: product.imageUrl }}
                contentFit="contain"
                style={styles.picture}
              />
            )}
          </View>
        ))}
        {/* Keeps the third tile in its column. */}
        {data.length === 3 && <View style={[styles.tile, styles.raised]} />}
      </View>
    </View>
  );
}

/**
 * Two tiles with their margins take WINDOW_WIDTH - 72 of a card that is WINDOW_WIDTH - 44 wide, so
 * the third wraps. `lowered` and `raised` must come after `tile` in the style array, because they
 * replace the top part of its margin.
 */
const styles = StyleSheet.create({
  card: { width: WINDOW_WIDTH - 44, height: 376, borderRadius: 16, overflow: 'hidden' },
  title: { ...Typography.hero1, margin: 24, marginBottom: 10 },
  subTitle: { ...Styles.rowCenterItems, gap: vp(8), marginLeft: 24 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: vp(15) },
  tile: {
    ...Styles.centerContent,
    width: WINDOW_WIDTH / 2 - 44,
    height: 156,
    margin: 4,
    borderRadius: 21,
  },
  filled: { backgroundColor: Colors.accentSecondary100 },
  lowered: { marginTop: 30 },
  raised: { marginTop: -22 },
  picture: { width: '85%', height: '90%' },
});

/**
 * Indexed by slot; the fourth reads past the end and stays unshifted. The numbers depend on each
 * other: the second tile starts at 30 and makes the first row 30 + 156 + 4 = 190 high. The third
 * then starts at 190 - 22 = 168, which is 8 below the first tile's end at 160, and the fourth at
 * 194, again 8 below the second's end at 186.
 */
const stagger = [undefined, styles.lowered, styles.raised];
