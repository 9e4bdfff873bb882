import { Keyboard } from 'react-native';

export type KeyboardEventName = 'keyboardWillShow' | 'keyboardDidShow' | 'keyboardDidHide';

export function listenToKeyboard(event: KeyboardEventName, listener: () => void): () => void {
  const subscription = Keyboard.addListener(event, listener);
  return () => subscription.remove();
}
