import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, Touchable } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

interface PUSettingsMenuItemProps {
  onPress?: () => void;
  leftLabel?: string;
  rightLabel?: string;
  children?: ReactNode;
}

export function PUSettingsMenuItem({
  onPress,
  leftLabel = '',
  rightLabel = '',
  children,
}: PUSettingsMenuItemProps) {
  return (
    <View>
      <Touchable onPress={onPress} style={styles.row}>
        <Text style={[Typography.h3, Styles.flex1]}>{leftLabel}</Text>
        <Text style={Typography.subtitle2}>{rightLabel}</Text>
        <Icon name="chevron-down" size={20} />
      </Touchable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, gap: vp(8), minHeight: vp(48) },
});
