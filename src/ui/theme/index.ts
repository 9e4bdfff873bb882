export {
  ITEM_WIDTH_RECIPE,
  USABLE_HEIGHT,
  WINDOW_HEIGHT,
  WINDOW_WIDTH,
} from '@/platform/constants';
export { Styles } from './styles';
export { DEFAULT_THEME, DefaultTheme, themes, useTheme } from './theme';
