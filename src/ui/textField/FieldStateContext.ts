import { createContext, useContext } from 'react';
import type { StateColor } from './types';

export interface FieldState {
  value: string;
  hasValue: boolean;
  isValid: boolean;
  isFocused: boolean;
  failingValidatorIndex?: number;
}

interface SharedFieldState extends FieldState {
  disabled: boolean;
  /** Validates the given text, or else the one that the field holds. */
  validateField: (text?: string) => boolean;
}

export const FieldStateContext = createContext<SharedFieldState>({
  value: '',
  hasValue: false,
  isValid: true,
  isFocused: false,
  disabled: false,
  validateField: () => true,
});

export function useStateColor(color?: StateColor): string | undefined {
  const { disabled } = useContext(FieldStateContext);
  return typeof color === 'object' ? color[disabled ? 'disabled' : 'default'] : color;
}
