/*
 * Shows the icons whose names contain the search text, each above its name.
 */
import { StyleSheet } from 'react-native';
import { Icon, iconNames } from '@/ui';
import { GalleryCell, GalleryGrid } from './GalleryGrid';

interface IconsContainerProps {
  searchText: string;
}

export function IconsContainer({ searchText }: IconsContainerProps) {
  // Only the term is lower-cased, so the match relies on lower-case icon names: "Chevron" becomes
  // "chevron" and finds chevron-down.
  const term = searchText.toLowerCase();
  return (
    <GalleryGrid>
      {iconNames
        .filter((name) => name.includes(term))
        .map((name) => (
          <GalleryCell key={name} name={name} nameLines={3}>
            <Icon name={name} color="red" style={styles.icon} />
          </GalleryCell>
        ))}
    </GalleryGrid>
  );
}

// Large illustrations are scaled down to fit their cell.
const styles = StyleSheet.create({ icon: { maxWidth: '100%', maxHeight: '100%' } });
