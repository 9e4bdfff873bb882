import type { ReactNode } from 'react';
import { type StyleProp, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { ButtonLabel } from './ButtonLabel';
import { Touchable, type TouchableProps } from './Touchable';

export interface ButtonProps extends TouchableProps {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  labelProps?: TextProps;
  backgroundColor?: string;
  disabledBackgroundColor?: string;
  borderRadius?: number;
  avoidMinWidth?: boolean;
  avoidInnerPadding?: boolean;
  children?: ReactNode;
}

/** A pressable row: its children, then a one-line label. */
export function Button({
  disabled = false,
  label,
  labelStyle,
  labelProps,
  style,
  backgroundColor,
  disabledBackgroundColor,
  borderRadius,
  activeOpacity = 0.6,
  avoidMinWidth = false,
  avoidInnerPadding = false,
  testID,
  children,
  ...props
}: ButtonProps) {
  const box: ViewStyle = {
    maxWidth: '100%',
    ...(!avoidMinWidth && { minWidth: 90 }),
    ...(!avoidInnerPadding && { paddingHorizontal: 20, paddingVertical: 9.5 }),
    backgroundColor: disabled
      ? disabledBackgroundColor || Colors.accentSecondary100
      : backgroundColor || Colors.accentSecondary300,
    borderRadius: borderRadius || 16,
  };
  return (
    <Touchable
      disabled={disabled}
      activeOpacity={activeOpacity}
      testID={testID}
      {...props}
      style={[Styles.row, Styles.centerContent, box, style]}
    >
      {children}
      <ButtonLabel
        label={label}
        style={labelStyle}
        labelProps={labelProps}
        testID={testID && `${testID}.label`}
      />
    </Touchable>
  );
}
