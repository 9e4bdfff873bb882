import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { LiveText } from '../feedback/LiveText';
import { generateTestID } from '../generateTestID';
import { FontFamilies } from '../theme/fontFamilies';
import { FieldStateContext } from './FieldStateContext';
import type { TextFieldProps } from './types';

interface ValidationMessageProps extends Pick<
  TextFieldProps,
  'validate' | 'validationMessage' | 'enableErrors' | 'validationMessageStyle' | 'testID'
> {
  /** Reserves the line while there is no message, so that an error does not shift the layout. */
  retainSpace?: boolean;
}

export function ValidationMessage({
  validate,
  validationMessage,
  enableErrors = false,
  validationMessageStyle,
  retainSpace = false,
  testID,
}: ValidationMessageProps) {
  const { isValid, failingValidatorIndex } = useContext(FieldStateContext);
  if (!enableErrors || (isValid && !retainSpace)) return null;

  const message = Array.isArray(validationMessage)
    ? validationMessage[failingValidatorIndex ?? -1]
    : validationMessage;
  return (
    <LiveText
      {...(testID && generateTestID(`${testID}.validationMessage`))}
      style={[styles.message, validationMessageStyle]}
    >
      {isValid && validate ? '' : message}
    </LiveText>
  );
}

const styles = StyleSheet.create({
  message: { fontFamily: FontFamilies.INTER_REGULAR, minHeight: 20, color: '#FC3D2F' },
});
