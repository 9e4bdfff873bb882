import { StyleSheet } from 'react-native';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** The side margin of `QuickLink`, with which the rest of the menu aligns. */
export const MENU_MARGIN = 20;

export const menuStyles = StyleSheet.create({
  title: { ...Typography.hero1, color: Colors.supportPrimary400 },
  heading: {
    ...Typography.h1,
    marginHorizontal: MENU_MARGIN,
    marginTop: vp(4),
    marginBottom: vp(12),
  },
  roundIcon: {
    ...Styles.centerContent,
    width: vp(42),
    height: vp(42),
    borderRadius: vp(21),
    backgroundColor: Colors.supportPrimary50,
  },
});
