import type { BlurEvent } from 'react-native';

/** On a phone, pressing a control leaves the focus in the text field. */
export const keepsInputFocus: object = {};

export const isInputFocusKept = (_event: BlurEvent): boolean => false;
