import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import emptyOrderProductPlaceholder from '@/assets/images/emptyOrderProductPlaceholder.png';
import { useLocalizedBalance } from '@/i18n/currency';
import { Icon, type IconName, NimboImage, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const MAX_TILES = 4;

interface PreviewProduct {
  sku: string;
  imageUrl?: string;
  backupImg?: string;
}

export interface OrderPreviewCardProps {
  title: string;
  icon: IconName;
  date: string;
  price: string;
  /** Shown before the price. */
  message?: ReactNode;
  products: readonly PreviewProduct[];
  getProductImage: (product: PreviewProduct) => string | undefined;
  showEarnedPoints?: boolean;
  earnedPoints?: number;
  scheduledMessage?: string;
  statusDetailMessage?: string;
  onPress?: () => void;
}

export function OrderPreviewCard({
  title,
  icon,
  date,
  price,
  message,
  products,
  getProductImage,
  showEarnedPoints,
  earnedPoints,
  scheduledMessage,
  statusDetailMessage,
  onPress,
}: OrderPreviewCardProps) {
  const shown = products.length > MAX_TILES ? products.slice(0, MAX_TILES - 1) : products;
  const others = products.length - shown.length;
  return (
    <Touchable
      testID="order-preview-card"
      activeOpacity={0.6}
      onPress={onPress}
      style={styles.card}
    >
      <View style={styles.body}>
        <View style={styles.row}>
          <Icon name={icon} size={vp(17)} />
          <Text numberOfLines={1} style={[Typography.body1, Styles.flex1]}>
            {title}
          </Text>
          <Text style={styles.date}>{date}</Text>
        </View>
        <View style={Styles.rowCenterItems}>
          {message}
          <Text style={Typography.subtitle3}>{message && price ? ` • ${price}` : price}</Text>
        </View>
        <View style={[styles.row, styles.tiles]}>
          {shown.map((product, index) => (
            <Thumbnail key={`${product.sku}-${index}`} uri={getProductImage(product)} />
          ))}
          {others > 0 && (
            <View style={styles.tile}>
              <Text style={Typography.body4}>{`+${others}`}</Text>
            </View>
          )}
          {showEarnedPoints && earnedPoints != null && (
            <OrderPreviewEarnedPoints earnedPoints={earnedPoints} />
          )}
        </View>
      </View>
      {!!scheduledMessage && <Strip text={scheduledMessage} color={Colors.supportPrimary50} />}
      {!!statusDetailMessage && (
        <Strip text={statusDetailMessage} color={Colors.highlightPrimary50} />
      )}
    </Touchable>
  );
}

function Thumbnail({ uri }: { uri?: string }) {
  return (
    <View style={styles.tile}>
      <NimboImage
        testID="order-preview-thumbnail"
        source={uri ? { uri } : emptyOrderProductPlaceholder}
        contentFit="contain"
        style={Styles.fullSize}
      />
    </View>
  );
}

function OrderPreviewEarnedPoints({ earnedPoints }: { earnedPoints: number }) {
  const format = useLocalizedBalance();
  return (
    <View testID="order-preview-earned-points" style={styles.points}>
      <Text style={Typography.label1}>{`+${format(earnedPoints)}`}</Text>
      <Icon name="club-tovu-points" width={48} height={16} />
    </View>
  );
}

function Strip({ text, color }: { text: string; color: string }) {
  return (
    <View style={[styles.strip, { backgroundColor: color }]}>
      <Text style={Typography.label113}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderRadius: vp(20),
    borderColor: Colors.accentSecondary100,
    overflow: 'hidden',
  },
  body: { gap: vp(6), padding: vp(14) },
  row: { ...Styles.rowCenterItems, gap: vp(6) },
  date: { ...Typography.label2, color: Colors.supportSecondary600 },
  // Keeps its height until an active order's products have arrived.
  tiles: { height: vp(42), marginTop: vp(4) },
  tile: {
    ...Styles.centerContent,
    width: vp(42),
    height: vp(42),
    borderRadius: vp(10),
    overflow: 'hidden',
    backgroundColor: Colors.backgroundPrimary100,
  },
  points: {
    ...Styles.rowCenterItems,
    gap: vp(4),
    marginLeft: 'auto',
    paddingHorizontal: vp(8),
    paddingVertical: vp(6),
    borderRadius: vp(10),
    backgroundColor: Colors.highlightPrimary50,
  },
  strip: { ...Styles.centerContent, height: vp(35) },
});
