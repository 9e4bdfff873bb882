/*
 * Lists the theme's colours as swatches with their names, filtered by the search text that the
 * parent holds.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme';
import { GalleryCell, GalleryGrid } from './GalleryGrid';

interface ColorsContainerProps {
  searchText: string;
}

export function ColorsContainer({ searchText }: ColorsContainerProps) {
  // Both sides are lower-cased, so "HIGHLIGHT" finds highlightPrimary500. An empty search text is
  // part of every name and keeps all the colours.
  const term = searchText.toLowerCase();
  const colors = Object.entries(Colors).filter(([name]) => name.toLowerCase().includes(term));
  return (
    <GalleryGrid>
      {colors.map(([name, color]) => (
        <GalleryCell key={name} name={name} nameLines={1}>
          <View style={[styles.swatch, { backgroundColor: color }]} />
        </GalleryCell>
      ))}
    </GalleryGrid>
  );
}

const styles = StyleSheet.create({
  swatch: {
    width: 40,
    height: 40,
    borderRadius: 12,
    // Keeps white swatches visible on the white page.
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
  },
});
