import type { ComponentProps } from 'react';
import type { TouchableOpacity, View } from 'react-native';

export type FadingViewProps = ComponentProps<typeof View> &
  Pick<
    ComponentProps<typeof TouchableOpacity>,
    'activeOpacity' | 'disabled' | 'onLongPress' | 'onPress' | 'onPressIn' | 'onPressOut'
  >;
