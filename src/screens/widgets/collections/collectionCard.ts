/*
 * Holds the measurements and styles that the collection card, its skeleton and the lane's snapping
 * step are built on.
 */
import { StyleSheet } from 'react-native';
import { Colors, Styles, vp, WINDOW_WIDTH } from '@/ui/theme';

/**
 * On a screen 380 wide this is 200 - 44 = 156. The lane adds the margin below to get its step, so
 * change either here and not in the card.
 */
export const COLLECTION_WIDTH = WINDOW_WIDTH / 1.9 - 44;
export const COLLECTION_MARGIN_RIGHT = vp(9);
export const GRID_CELLS = [0, 1, 2, 3];
export const LOGO_SIZE = vp(30);

/**
 * Half a card less a share for gap and border, so that two cells fit in a row and a third wraps.
 */
const CELL_SIZE = COLLECTION_WIDTH / 2 - vp(12.5);

/** Shared by a collection's card and its skeleton, so that both have the same size. */
export const cardStyles = StyleSheet.create({
  card: {
    width: COLLECTION_WIDTH,
    marginRight: COLLECTION_MARGIN_RIGHT,
    paddingBottom: vp(9),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.accentSecondary100,
    borderRadius: 20,
  },
  header: { ...Styles.rowCenterItems, gap: vp(6), height: vp(52), paddingHorizontal: vp(9) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: vp(5) },
  cell: { width: CELL_SIZE, height: CELL_SIZE, padding: vp(4), borderRadius: 12 },
});
