/*
 * Draws a still skeleton of the collections lane, built from the real card's styles so that the
 * content can replace it without a jump in card size. It is hidden from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { Colors, Styles, vp } from '@/ui/theme';
import { cardStyles, GRID_CELLS } from './collectionCard';

/**
 * Three cards overflow the screen, as a filled lane would: at a width of 380 they take 3 × 156 =
 * 468 before margins, and `lane` clips the rest.
 */
const CARDS = [0, 1, 2];

export function CollectionsSwimlanePlaceholder() {
  return (
    <View aria-hidden style={styles.lane}>
      <View style={[styles.bone, styles.laneTitle]} />
      <View style={Styles.row}>
        {CARDS.map((card) => (
          <View key={card} style={cardStyles.card}>
            <View style={cardStyles.header}>
              <View style={[styles.bone, styles.cardTitle]} />
            </View>
            <View style={cardStyles.grid}>
              {GRID_CELLS.map((cell) => (
                <View key={cell} style={[styles.bone, cardStyles.cell]} />
              ))}
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lane: { paddingHorizontal: vp(22), overflow: 'hidden' },
  bone: { backgroundColor: Colors.placeholder, borderRadius: 7 },
  laneTitle: { width: vp(150), height: vp(30), marginBottom: 13 },
  cardTitle: { width: vp(60), height: vp(14) },
});
