import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const DOUBLE_TAP_MS = 300;

/**
 * Takes the touches of what has only just appeared. Otherwise the second tap of a double tap would answer
 * a dialog that nobody has read.
 */
export function OpeningGuard({ durationMs = DOUBLE_TAP_MS }: { durationMs?: number }) {
  const [isOpening, setIsOpening] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsOpening(false), durationMs);
    return () => clearTimeout(timer);
  }, [durationMs]);
  // Phones leave out a view that shows nothing, unless it may not be collapsed.
  return isOpening && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
