import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormField, type FormFieldProps, Icon, type IconName, fieldStyles } from '@/ui';
import { Colors, vp } from '@/ui/theme';

const ICON_SIZE = 32;

interface CardTextInputProps extends FormFieldProps {
  rightIcon?: IconName;
}

/** A field of a card form. Its underline shows the focus. */
export function CardTextInput({ rightIcon, onFocus, onBlur, ...field }: CardTextInputProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View>
      <FormField
        {...field}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        allowFontScaling={false}
        validationMessageStyle={styles.message}
        underlineColor={isFocused ? Colors.accentPrimary600 : undefined}
        fieldStyle={rightIcon && styles.besideIcon}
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
