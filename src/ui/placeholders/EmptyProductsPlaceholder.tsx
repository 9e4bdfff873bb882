import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GeneralButton } from '../buttons/GeneralButton';
import { Icon, type IconName } from '../images/Icon';
import { Colors, Typography, vp, WINDOW_WIDTH } from '../theme';

interface EmptyProductsPlaceholderProps {
  title: string;
  subTitle?: ReactNode;
  buttonLabel: string;
  iconName?: IconName;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  buttonContainerWrapperStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
}

/** The empty state of a list, with one button that leads on. */
export function EmptyProductsPlaceholder({
  title,
  subTitle,
  buttonLabel,
  iconName = 'basket-2',
  onPress,
  style,
  buttonContainerWrapperStyle,
  buttonContainerStyle,
}: EmptyProductsPlaceholderProps) {
  return (
    <View style={[styles.column, style]}>
      <Icon name={iconName} size={vp(WINDOW_WIDTH / 2)} />
      <View style={styles.texts}>
        <Text style={[Typography.hero2, styles.text]}>{title}</Text>
        {subTitle ? <Text style={[Typography.body3, styles.text]}>{subTitle}</Text> : null}
      </View>
      <View style={buttonContainerWrapperStyle}>
        <GeneralButton
          small
          label={buttonLabel}
          containerStyle={buttonContainerStyle}
          onPress={onPress}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    paddingTop: vp(80),
    paddingBottom: vp(47),
    paddingHorizontal: vp(16),
  },
  texts: { gap: vp(8), paddingVertical: vp(16), paddingHorizontal: vp(14) },
  text: { textAlign: 'center', color: Colors.supportPrimary400 },
});
