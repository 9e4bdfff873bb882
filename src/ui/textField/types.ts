import type { ReactNode, Ref } from 'react';
import type { StyleProp, TextInputProps, TextProps, TextStyle, ViewStyle } from 'react-native';
import type { Validator } from './validators';

/** One colour, or one for each state of the field. */
export type StateColor = string | { default?: string; disabled?: string };

export interface TextFieldHandle {
  focus: () => void;
  blur: () => void;
  isFocused: () => boolean;
  /** The field's text at its last render. */
  value: () => string;
}

export interface FieldStateProps extends Pick<
  TextInputProps,
  'value' | 'onFocus' | 'onBlur' | 'onChangeText'
> {
  validate?: Validator | Validator[];
  /** One text, or one for each validator. */
  validationMessage?: string | string[];
  validateOnBlur?: boolean;
  validateOnChange?: boolean;
  validateOnStart?: boolean;
  onChangeValidity?: (isValid: boolean) => void;
}

export interface FieldLabelProps {
  label?: string;
  labelColor?: StateColor;
  labelStyle?: StyleProp<TextStyle>;
  labelProps?: TextProps;
}

export interface TextFieldProps
  extends
    FieldStateProps,
    FieldLabelProps,
    Omit<TextInputProps, keyof FieldStateProps | 'placeholderTextColor' | 'children' | 'ref'> {
  ref?: Ref<TextFieldHandle>;
  /** Replaces the placeholder while the field has focus. */
  hint?: string;
  placeholderTextColor?: StateColor;
  color?: StateColor;
  /** Formats the displayed text while the field is not being edited. */
  formatter?: (text: string) => string;
  enableErrors?: boolean;
  validationMessageStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<ViewStyle>;
  /** Rendered instead of the input. */
  children?: ReactNode;
}
