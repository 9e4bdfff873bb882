import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName, TextField, type TextFieldHandle, type TextFieldProps } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

type PassedProps = Pick<
  TextFieldProps,
  | 'label'
  | 'placeholder'
  | 'onSubmitEditing'
  | 'returnKeyType'
  | 'keyboardType'
  | 'autoCorrect'
  | 'spellCheck'
  | 'maxLength'
  | 'validate'
  | 'testID'
>;

export interface CardTextInputProps extends PassedProps {
  ref?: Ref<Pick<TextFieldHandle, 'focus' | 'blur'>>;
  input?: string;
  formatter?: (previous: string, typed: string) => string;
  validator?: (text: string) => boolean;
  validationError?: string;
  onInputChange?: (text: string) => void;
  /** Called after a change that is valid as typed, before `formatter`. */
  onValid?: () => void;
  onFocus?: (field: TextFieldHandle | null) => void;
  onBlur?: () => void;
  rightIcon?: IconName;
}

/** A field of a card's details, formatted and validated while it is typed. */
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
  const [isFocused, setIsFocused] = useState(false);
  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));
  const isAccepted = (text: string) => validator?.(text) ?? true;

  const change = (typed: string) => {
    onInputChange?.(formatter ? formatter(input, typed) : typed);
    if (typed && isAccepted(typed)) onValid?.();
  };

  return (
    <View>
      <View>
        <TextField
          {...passed}
          ref={field}
          value={input}
          allowFontScaling={false}
          onChangeText={change}
          onFocus={() => {
            setIsFocused(true);
            onFocus?.(field.current);
          }}
          onBlur={() => {
            setIsFocused(false);
            onBlur?.();
          }}
          fieldStyle={[styles.field, isFocused && styles.focused, rightIcon && styles.besideIcon]}
        />
        {rightIcon && <Icon name={rightIcon} size={32} style={styles.icon} />}
      </View>
      <Text aria-live="polite" style={styles.error}>
        {input && !isAccepted(input) ? validationError : ''}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { borderBottomWidth: 1, borderBottomColor: Colors.supportSecondary100 },
  focused: { borderBottomColor: Colors.accentPrimary600 },
  besideIcon: { paddingRight: vp(35) },
  icon: { position: 'absolute', right: 0, bottom: 2 },
  error: {
    ...Typography.label2,
    minHeight: vp(15),
    marginTop: vp(4),
    color: Colors.systemError400,
  },
});
