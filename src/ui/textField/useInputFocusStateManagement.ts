import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import { Keyboard } from 'react-native';
import type { TextFieldHandle } from './types';

/** Hides the keyboard when the screen is left, and gives the input its focus back on return. */
export function useInputFocusStateManagement(input: RefObject<TextFieldHandle | null>): void {
  const hadFocus = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hadFocus.current) input.current?.focus();
      return () => {
        hadFocus.current = input.current?.isFocused() ?? false;
        if (hadFocus.current) Keyboard.dismiss();
      };
    }, [input]),
  );
}
