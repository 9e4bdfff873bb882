import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Styles } from '../theme/styles';
import { FieldStateContext } from './FieldStateContext';
import { Input } from './Input';
import { Label, type LabelProps } from './Label';
import type { TextFieldProps } from './types';
import { useFieldState } from './useFieldState';
import { ValidationMessage } from './ValidationMessage';

interface BaseFieldProps extends TextFieldProps {
  LabelComponent?: ComponentType<LabelProps>;
}

export function TextField({
  label,
  labelColor,
  labelStyle,
  labelProps,
  LabelComponent = Label,
  containerStyle,
  fieldStyle,
  validate,
  validationMessage,
  validateOnBlur,
  validateOnChange,
  validateOnStart,
  onChangeValidity,
  enableErrors,
  validationMessageStyle,
  children,
  ...inputProps
}: BaseFieldProps) {
  const { testID, editable = true } = inputProps;
  const { fieldState, validateField, ...handlers } = useFieldState({
    value: inputProps.value,
    onFocus: inputProps.onFocus,
    onBlur: inputProps.onBlur,
    onChangeText: inputProps.onChangeText,
    validate,
    validationMessage,
    validateOnBlur,
    validateOnChange,
    validateOnStart,
    onChangeValidity,
  });

  return (
    <FieldStateContext value={{ ...fieldState, disabled: !editable, validateField }}>
      <View style={containerStyle}>
        <LabelComponent {...{ label, labelColor, labelStyle, labelProps, testID }} />
        <View style={[Styles.row, Styles.alignCenter, fieldStyle]}>
          <View style={[Styles.row, Styles.flex1]}>
            {children ?? (
              <Input
                placeholderTextColor="#6E7881"
                accessibilityLabel={label}
                {...inputProps}
                {...handlers}
              />
            )}
          </View>
        </View>
        <ValidationMessage
          retainSpace
          {...{ validate, validationMessage, enableErrors, validationMessageStyle, testID }}
        />
      </View>
    </FieldStateContext>
  );
}
