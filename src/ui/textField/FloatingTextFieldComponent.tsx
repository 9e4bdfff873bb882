import { useEffect, useRef, useState } from 'react';
import { FloatingLabel } from './FloatingLabel';
import { LABEL_HEIGHT } from './Label';
import { TextField } from './TextField';
import type { TextFieldProps } from './types';

/** The label is halfway up by then, so it does not overlap the placeholder. */
const PLACEHOLDER_DELAY_MS = 90;

export function FloatingTextFieldComponent(props: TextFieldProps) {
  const { label, value, placeholder, autoFocus = false, fieldStyle, onFocus, onBlur } = props;
  const [hasRoom, setHasRoom] = useState(autoFocus);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return (
    <TextField
      {...props}
      LabelComponent={FloatingLabel}
      fieldStyle={[fieldStyle, { paddingTop: LABEL_HEIGHT }]}
      placeholder={!value && (hasRoom || !label) ? placeholder : undefined}
      onFocus={(event) => {
        timer.current = setTimeout(() => setHasRoom(true), PLACEHOLDER_DELAY_MS);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        clearTimeout(timer.current);
        setHasRoom(false);
        onBlur?.(event);
      }}
    />
  );
}
