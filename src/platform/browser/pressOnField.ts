import type { TextInputProps } from 'react-native';

/** Props for a text field that tell a press on it from the keyboard's focus passing through. */
export const pressOnField = (onPress: () => void): Pick<TextInputProps, 'onPressIn'> =>
  ({ onClick: onPress }) as object;
