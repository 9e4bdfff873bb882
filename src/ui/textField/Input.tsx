import { type Ref, useContext, useImperativeHandle, useRef } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { IS_ANDROID } from '@/platform/constants';
import { Colors } from '../theme/colors';
import { FontFamilies } from '../theme/fontFamilies';
import { Typography } from '../theme/typography';
import { FieldStateContext, useStateColor } from './FieldStateContext';
import type { StateColor, TextFieldHandle } from './types';

const DEFAULT_COLOR = { default: Colors.supportPrimary300, disabled: '#4D5963' };

/** Android paints the selection opaque, so it needs a pale colour to keep the text readable. */
const SELECTION = IS_ANDROID
  ? { cursorColor: Colors.supportPrimary300, selectionColor: `${Colors.supportPrimary300}33` }
  : { selectionColor: Colors.supportPrimary300 };

interface InputProps extends Omit<TextInputProps, 'ref' | 'placeholderTextColor'> {
  ref?: Ref<TextFieldHandle>;
  hint?: string;
  color?: StateColor;
  placeholderTextColor?: StateColor;
  formatter?: (text: string) => string;
}

export function Input({
  ref,
  hint,
  color = DEFAULT_COLOR,
  placeholder,
  placeholderTextColor,
  formatter,
  style,
  ...props
}: InputProps) {
  const { value, isFocused, disabled } = useContext(FieldStateContext);
  const textColor = useStateColor(color);
  const input = useRef<TextInputInstance>(null);
  useImperativeHandle(
    ref,
    () => ({
      focus: () => input.current?.focus(),
      blur: () => input.current?.blur(),
      isFocused: () => input.current?.isFocused() ?? false,
      value: () => value,
    }),
    [value],
  );

  return (
    <TextInput
      {...SELECTION}
      {...props}
      ref={input}
      value={formatter && !isFocused ? formatter(value) : value}
      placeholder={(isFocused && hint) || placeholder}
      placeholderTextColor={useStateColor(placeholderTextColor)}
      underlineColorAndroid="transparent"
      aria-disabled={disabled}
      style={[styles.input, { color: textColor }, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    // A browser's field has a width of its own, and would run beneath what stands after it.
    minWidth: 0,
    fontFamily: FontFamilies.INTER_REGULAR,
    fontSize: Typography.body3.fontSize,
    textAlign: 'left',
    paddingVertical: 0,
    // No focus outline: the caret already shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    ...(IS_ANDROID && { padding: 0, textAlignVertical: 'center' }),
  },
});
