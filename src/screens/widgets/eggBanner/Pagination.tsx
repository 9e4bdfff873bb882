import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CarouselEventEmitter } from '@/ui';
import { Colors, Styles } from '@/ui/theme';
import { useEmitterValue } from './snapEvents';

interface PaginationProps {
  activeDotIndex?: number;
  /** The number of dots. */
  maxLength?: number;
}

interface PaginationContainerProps extends Pick<PaginationProps, 'maxLength'> {
  eventEmmiter: CarouselEventEmitter;
  style?: StyleProp<ViewStyle>;
}

export const PaginationContainer = memo(function PaginationContainer({
  eventEmmiter,
  maxLength,
  style,
}: PaginationContainerProps) {
  const activeDotIndex = useEmitterValue(eventEmmiter);
  return (
    <View style={[styles.holder, style]}>
      <Pagination activeDotIndex={activeDotIndex} maxLength={maxLength} />
    </View>
  );
});

function Pagination({ activeDotIndex = 0, maxLength = 4 }: PaginationProps) {
  return (
    <View aria-hidden style={Styles.row}>
      {Array.from({ length: maxLength }, (_, dot) => (
        <View key={dot} style={[styles.dot, dot === activeDotIndex % maxLength && styles.active]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { alignItems: 'center', alignSelf: 'center', pointerEvents: 'none' },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    marginHorizontal: 3,
    // Translucent, since a fixed grey vanishes on some of the campaigns' colours.
    backgroundColor: Colors.accentPrimary500,
    opacity: 0.3,
  },
  active: { width: 20, opacity: 1 },
});
