import type { Ref } from 'react';
import {
  type PressableInstance,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
} from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { type TabItem, useTabBar } from './TabBarContext';

interface TabBarItemProps extends Pick<
  TabItem,
  'label' | 'testID' | 'style' | 'onPress' | 'ignore'
> {
  ref?: Ref<PressableInstance>;
  index: number;
  isSelected: boolean;
  labelStyle?: StyleProp<TextStyle>;
  onLayout?: PressableProps['onLayout'];
}

export function TabBarItem({
  ref,
  index,
  label,
  testID,
  style,
  onPress,
  ignore = false,
  isSelected,
  labelStyle,
  onLayout,
}: TabBarItemProps) {
  const { setCurrentIndex } = useTabBar();
  return (
    <Touchable
      activeOpacity={1}
      ref={ref}
      role="tab"
      aria-selected={isSelected}
      focusable={isSelected}
      testID={testID}
      touchArea={{ top: 8, bottom: 8 }}
      onLayout={onLayout}
      onPress={() => {
        if (!ignore) setCurrentIndex(index);
        onPress?.(index);
      }}
      style={[styles.item, style]}
    >
      <Text numberOfLines={1} style={[Typography.subtitle3, labelStyle]}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  item: { ...Styles.centerContent, paddingHorizontal: vp(12) },
});
