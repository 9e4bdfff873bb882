import { createContext, useContext } from 'react';
import { Colors } from './colors';
import { ThemeStyles } from './themeStyles';

const light = {
  dark: false,
  barStyle: 'dark-content',
  scrollIndicatorStyle: 'white',
  colors: Colors,
  styles: ThemeStyles,
} as const;

export type Theme = typeof light;

export const DEFAULT_THEME = 'light';
export const themes = { light };
export const DefaultTheme = themes[DEFAULT_THEME];

/** The splash is rendered outside the provider, so the default value is the theme itself. */
export const ThemeContext = createContext<Theme>(DefaultTheme);

export function useTheme(): Theme {
  return useContext(ThemeContext);
}
