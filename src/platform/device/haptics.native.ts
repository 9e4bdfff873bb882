import { selectionAsync } from 'expo-haptics';

export function selectionHaptic(): void {
  void selectionAsync();
}
