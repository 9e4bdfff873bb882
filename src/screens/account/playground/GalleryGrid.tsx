/*
 * The grid and the cell that the colour and icon galleries share. Cells have a fixed width, and
 * the grid wraps them into rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';

export function GalleryGrid({ children }: { children: ReactNode }) {
  return <View style={[Styles.row, Styles.wrap]}>{children}</View>;
}

interface GalleryCellProps {
  name: string;
  nameLines: number;
  children: ReactNode;
}

/** A square cell, a third of the window wide: the sample above its name. */
export function GalleryCell({ name, nameLines, children }: GalleryCellProps) {
  return (
    <View style={styles.cell}>
      <View style={styles.picture}>{children}</View>
      <Text numberOfLines={nameLines} adjustsFontSizeToFit style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

/**
 * In a window 390 wide a cell is 130, so three fill a row exactly. Side padding around the grid
 * would push the third cell to the next row. The picture's fixed height keeps the names of a row
 * level.
 */
const styles = StyleSheet.create({
  cell: {
    width: WINDOW_WIDTH / 3,
    height: WINDOW_WIDTH / 3,
    paddingTop: vp(16),
    paddingHorizontal: vp(4),
    gap: vp(8),
  },
  picture: { ...Styles.centerContent, height: vp(56) },
  name: { ...Typography.support, ...Styles.centerText },
});
