import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { generateTestID, PLACEHOLDERS, ProductCardPlaceholder, SwimlaneHeader } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import type { CardLayout } from '../card/LocalizedProductCardContainer';
import { CARD_GAP } from './ProductsSwimLaneItem';

interface SwimlanePlaceholderProps {
  cardSize?: CardLayout;
  /** That of the lane to come, whose height depends on it. */
  titleStyle?: StyleProp<TextStyle>;
  /** The lane has proved empty, and only its room is left. */
  isBlank?: boolean;
}

/** The skeleton of a titled lane, as high as the lane. */
export function SwimlanePlaceholder({ cardSize, titleStyle, isBlank }: SwimlanePlaceholderProps) {
  return (
    <View {...generateTestID('swimlane-placeholder')} aria-hidden style={isBlank && styles.blank}>
      <SwimlaneHeader title={'\u00A0'} titleStyle={[titleStyle, styles.title]} />
      <View style={styles.row}>
        {PLACEHOLDERS.map((_, index) => (
          <ProductCardPlaceholder
            key={index}
            size={cardSize}
            marginRight={CARD_GAP}
            style={styles.card}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  blank: { opacity: 0 },
  card: { marginBottom: 0 },
  title: {
    flexShrink: 0,
    width: vp(140),
    borderRadius: 10,
    backgroundColor: Colors.accentSecondary100,
  },
  row: { flexDirection: 'row', overflow: 'hidden', paddingStart: vp(16) },
});
