import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Styles } from '@/ui/theme/styles';
import { WINDOW_WIDTH } from '@/ui/theme';
import { Typography } from '@/ui/theme/typography';
import { vp } from '@/ui/theme/vp';

export function GalleryGrid({ children }: { children: ReactNode }) {
  return <View style={[Styles.row, Styles.wrap]}>{children}</View>;
}

interface GalleryCellProps {
  name: string;
  nameLines: number;
  children: ReactNode;
}

/** A square a third of the window wide: the thing above its name. */
export function GalleryCell({ name, nameLines, children }: GalleryCellProps) {
  return (
    <View style={styles.cell}>
      <View style={styles.picture}>{children}</View>
      <Text
        numberOfLines={nameLines}
        adjustsFontSizeToFit
        style={[styles.name, { height: nameLines * Typography.support.lineHeight }]}
      >
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: {
    ...Styles.centerContent,
    width: WINDOW_WIDTH / 3,
    height: WINDOW_WIDTH / 3,
    paddingHorizontal: vp(4),
  },
  picture: { ...Styles.centerContent, flex: 1 },
  name: { ...Typography.support, ...Styles.centerText },
});
