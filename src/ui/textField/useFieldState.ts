import { useEffect, useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';
import type { FieldState } from './FieldStateContext';
import type { FieldStateProps } from './types';
import { findFailingValidator } from './validators';

/** A field's value, focus and validation state. */
export function useFieldState({
  value,
  onFocus,
  onBlur,
  onChangeText,
  validate,
  validationMessage,
  validateOnBlur = false,
  validateOnChange = false,
  validateOnStart = false,
  onChangeValidity,
}: FieldStateProps) {
  const [typed, setTyped] = useState('');
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    setTyped(value ?? '');
  }
  // In a controlled field `value` wins: the owner may have rejected what was typed.
  const text = value ?? typed;

  const [isFocused, setFocused] = useState(false);
  const [failingValidatorIndex, setFailingValidatorIndex] = useState(() =>
    validateOnStart ? findFailingValidator(text, validate) : undefined,
  );
  const isAccepted = failingValidatorIndex === undefined;

  const validateField = (checked = text): boolean => {
    const failing = findFailingValidator(checked, validate);
    setFailingValidatorIndex(failing);
    return failing === undefined;
  };

  const [lastText, setLastText] = useState(text);
  if (text !== lastText) {
    setLastText(text);
    if (validateOnChange) validateField();
  }

  const reported = useRef(true);
  useEffect(() => {
    if (reported.current === isAccepted) return;
    reported.current = isAccepted;
    onChangeValidity?.(isAccepted);
  }, [isAccepted, onChangeValidity]);

  const handlers = {
    onFocus: (event) => {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur: (event) => {
      setFocused(false);
      onBlur?.(event);
      if (validateOnBlur) validateField();
    },
    onChangeText: (changed) => {
      setTyped(changed);
      onChangeText?.(changed);
    },
  } satisfies TextInputProps;

  const hasOutsideError = Boolean(validationMessage) && !validate;
  const fieldState: FieldState = {
    value: text,
    hasValue: text !== '',
    isValid: isAccepted && !hasOutsideError,
    isFocused,
    failingValidatorIndex,
  };
  return { ...handlers, fieldState, validateField };
}
