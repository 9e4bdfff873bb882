import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Button } from '../buttons/Button';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';

interface ButtonDescription {
  label: string;
  onPress: () => void;
  backgroundColor?: string;
}

/** Button props are rendered as a standard button, an element unchanged. */
export type DialogButtonContent = ButtonDescription | ReactNode;

const COLORS = {
  left: { background: Colors.supportPrimary100, label: Colors.accentSecondary300 },
  right: { background: Colors.accentPrimary500, label: Colors.accentSecondary400 },
};

interface DialogButtonProps {
  button: DialogButtonContent;
  side: keyof typeof COLORS;
  labelStyle: StyleProp<TextStyle>;
  style: StyleProp<ViewStyle>;
}

const isDescription = (button: DialogButtonContent): button is ButtonDescription =>
  typeof button === 'object' && button !== null && 'label' in button && 'onPress' in button;

export function DialogButton({ button, side, labelStyle, style }: DialogButtonProps) {
  if (!isDescription(button)) return button;
  return (
    <Button
      testID={`${side}-modal-btn`}
      label={button.label}
      labelStyle={[labelStyle, Styles.centerText, { color: COLORS[side].label }]}
      labelProps={{ numberOfLines: 2 }}
      onPress={button.onPress}
      avoidInnerPadding
      backgroundColor={button.backgroundColor || COLORS[side].background}
      style={[styles.button, style]}
    />
  );
}

const styles = StyleSheet.create({ button: { width: vp(140), height: vp(56) } });
