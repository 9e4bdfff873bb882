import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, TextField, type TextFieldHandle, type TextFieldProps } from '@/ui';
import { vp } from '@/ui/theme';
import { fieldStyles } from '../forms/fieldStyles';

const ICON_SIZE = 32;

export type CardFieldHandle = Pick<TextFieldHandle, 'focus' | 'blur'>;

type PassedProps = Pick<
  TextFieldProps,
  | 'label'
  | 'placeholder'
  | 'onSubmitEditing'
  | 'submitBehavior'
  | 'returnKeyType'
  | 'keyboardType'
  | 'autoCorrect'
  | 'spellCheck'
  | 'maxLength'
  | 'validate'
  | 'testID'
>;

export interface CardTextInputProps extends PassedProps {
  ref?: Ref<CardFieldHandle>;
  input?: string;
  formatter?: (previous: string, typed: string) => string;
  validator?: (text: string) => boolean;
  validationError?: string;
  onInputChange?: (text: string) => void;
  /** Called after a change whose text is valid as typed, before `formatter`. */
  onValid?: () => void;
  onFocus?: (field: CardFieldHandle) => void;
  onBlur?: () => void;
  rightIcon?: IconName;
}

/** A field of a card form: formats what is typed, and shows its error while it is invalid. */
export function CardTextInput({
  ref,
  input = '',
  formatter,
  validator,
  validationError,
  onInputChange,
  onValid,
  onFocus,
  onBlur,
  rightIcon,
  ...passed
}: CardTextInputProps) {
  const field = useRef<TextFieldHandle>(null);
  const [handle] = useState<CardFieldHandle>(() => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));
  useImperativeHandle(ref, () => handle, [handle]);
  const [isFocused, setFocused] = useState(false);
  const accepts = (text: string) => validator?.(text) ?? true;
  const isInvalid = input !== '' && !accepts(input);

  const change = (typed: string) => {
    onInputChange?.(formatter ? formatter(input, typed) : typed);
    if (typed !== '' && accepts(typed)) onValid?.();
  };

  return (
    <View>
      <TextField
        {...passed}
        ref={field}
        value={input}
        onChangeText={change}
        onFocus={() => {
          setFocused(true);
          onFocus?.(handle);
        }}
        onBlur={() => {
          setFocused(false);
          onBlur?.();
        }}
        allowFontScaling={false}
        enableErrors
        aria-invalid={isInvalid}
        validationMessage={isInvalid ? validationError : undefined}
        validationMessageStyle={[fieldStyles.message, styles.message]}
        fieldStyle={[
          fieldStyles.underline,
          isFocused && fieldStyles.active,
          rightIcon && styles.besideIcon,
        ]}
        style={fieldStyles.input}
      />
      {rightIcon && <Icon name={rightIcon} size={ICON_SIZE} style={styles.icon} />}
    </View>
  );
}

const styles = StyleSheet.create({
  besideIcon: { paddingRight: vp(35) },
  // Room for two lines, which a message needs under a field of half the width.
  message: { minHeight: vp(34), marginBottom: vp(6) },
  icon: { position: 'absolute', top: 18, right: 0 },
});
