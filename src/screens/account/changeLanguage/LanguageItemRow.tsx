import { StyleSheet, Text } from 'react-native';
import Animated from 'react-native-reanimated';
import type { LocaleConfig } from '@/state/session/sessionSlice';
import { EASE_IN, Touchable, useTransitionStyle } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const SELECT_MS = 200;
const DESELECT_MS = 50;

export interface LanguageOption extends LocaleConfig {
  title: string;
}

interface LanguageItemRowProps {
  data: LanguageOption;
  selected: boolean;
  onPress: (language: LanguageOption) => void;
}

export function LanguageItemRow({ data, selected, onPress }: LanguageItemRowProps) {
  const duration = selected ? SELECT_MS : DESELECT_MS;
  const transition = useTransitionStyle(['opacity', 'transform'], duration, EASE_IN);
  const shown = Number(selected);
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      onPress={() => onPress(data)}
      style={styles.row}
    >
      <Animated.View
        style={[styles.highlight, transition, { opacity: shown, transform: [{ scale: shown }] }]}
      />
      <Text style={selected ? styles.selectedTitle : Typography.body3}>{data.title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.centerContent, height: vp(54) },
  highlight: {
    position: 'absolute',
    inset: 0,
    borderRadius: 16,
    backgroundColor: Colors.supportPrimary50,
  },
  selectedTitle: { ...Typography.body1, transform: [{ scale: 1.01 }] },
});
