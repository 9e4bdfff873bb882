import type { TextStyle } from 'react-native';

/** A phone's multi-line input grows with its text by itself. */
export const GROWS_WITH_TEXT: TextStyle = {};
