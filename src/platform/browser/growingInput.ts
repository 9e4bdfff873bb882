import type { TextStyle } from 'react-native';

/** Makes a multi-line input as high as its text, which a text area is not by default. */
export const GROWS_WITH_TEXT = { fieldSizing: 'content' } as TextStyle;
