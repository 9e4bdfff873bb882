import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStableCallback } from '@/lib/useStableCallback';

/** Calls back when the screen gains focus while `isEnabled`, or that turns true while focused. */
export function useOnFocus(callback: () => void, isEnabled = true): void {
  const latest = useStableCallback(callback);
  useFocusEffect(
    useCallback(() => {
      if (isEnabled) latest();
    }, [isEnabled, latest]),
  );
}
