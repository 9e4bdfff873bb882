import { useEffect, useRef, useState } from 'react';
import { FloatingLabel, RESTING_OFFSET } from './FloatingLabel';
import { LABEL_HEIGHT } from './Label';
import { TextField } from './TextField';
import type { TextFieldProps } from './types';

/** The label is halfway up by then, so it does not overlap the placeholder. */
const PLACEHOLDER_DELAY_MS = 90;

/** Lines the text up with the resting label, and keeps that label clear of the underline. */
const underLabel = { marginTop: RESTING_OFFSET - LABEL_HEIGHT };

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
      style={[label ? underLabel : undefined, props.style]}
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
