export {
  ITEM_WIDTH_RECIPE,
  USABLE_HEIGHT,
  WINDOW_HEIGHT,
  WINDOW_WIDTH,
} from '@/platform/constants';
export { Colors } from './colors';
export { FontFamilies } from './fontFamilies';
export { loadFonts } from './fonts';
export { Styles } from './styles';
export { Typography, TypographyBase } from './typography';
export { vp } from './vp';
