import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { floatingButtonStyle } from './floatingButtonStyle';
import { IconButton } from './IconButton';

interface BackButtonProps {
  onPress?: () => void;
  /** Floats on a round background, for screens without a header. */
  withBackground?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  iconColor?: string;
  testID?: string;
}

export function BackButton({
  withBackground = false,
  containerStyle,
  testID = 'back-button',
  ...props
}: BackButtonProps) {
  const t = useText();
  return (
    <IconButton
      {...props}
      iconName="back"
      accessibilityLabel={t('Back')}
      hitSlop={6}
      containerStyles={[withBackground && floatingButtonStyle, containerStyle]}
      testID={testID}
    />
  );
}
