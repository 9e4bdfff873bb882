import { FloatingTextFieldComponent } from './FloatingTextFieldComponent';
import { TextField } from './TextField';
import type { TextFieldProps } from './types';

interface TextFieldWrapperProps extends TextFieldProps {
  disableFloatingLabel?: boolean;
}

export function TextFieldWrapper({
  disableFloatingLabel = false,
  ...props
}: TextFieldWrapperProps) {
  return disableFloatingLabel ? (
    <TextField {...props} />
  ) : (
    <FloatingTextFieldComponent {...props} />
  );
}
