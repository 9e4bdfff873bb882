import { StyleSheet, Switch, Text, View } from 'react-native';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** react-native-web needs `activeThumbColor` for a switch that is on; phones use `thumbColor`. */
const thumbColors = { thumbColor: Colors.white, activeThumbColor: Colors.white };

interface SampleSwitchListItemProps {
  title: string;
  value: boolean;
  onValueChange?: (value: boolean) => void;
}

export function SampleSwitchListItem({ title, value, onValueChange }: SampleSwitchListItemProps) {
  return (
    <View style={styles.row}>
      <Text style={Typography.h3}>{title}</Text>
      <Switch
        accessibilityLabel={title}
        value={value}
        onValueChange={onValueChange}
        trackColor={{ true: Colors.accentPrimary600, false: Colors.supportSecondary200 }}
        {...thumbColors}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowBetweenCenterItems, minHeight: vp(48) },
});
