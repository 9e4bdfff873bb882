import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { generateTestID } from '../generateTestID';
import { Colors } from '../theme/colors';
import { FontFamilies } from '../theme/fontFamilies';
import { vp } from '../theme/vp';
import { useStateColor } from './FieldStateContext';
import type { FieldLabelProps } from './types';

/** In a wide window the label's text grows with it, and must not touch the text below. */
export const LABEL_HEIGHT = Math.max(20, vp(15));

export interface LabelProps extends Omit<FieldLabelProps, 'labelStyle'> {
  labelStyle?: ComponentProps<typeof Animated.Text>['style'];
  testID?: string;
}

export function Label({
  label,
  labelColor = Colors.supportPrimary300,
  labelStyle,
  labelProps,
  testID,
}: LabelProps) {
  const color = useStateColor(labelColor);
  if (!label) return null;
  return (
    <Animated.Text
      {...(testID && generateTestID(`${testID}.label`))}
      style={[styles.label, { color }, labelStyle]}
      {...labelProps}
    >
      {label}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: FontFamilies.INTER_REGULAR, minHeight: LABEL_HEIGHT },
});
