import { useState } from 'react';
import { StyleSheet, Switch, Text, View } from 'react-native';
import { Tag } from '../badges/Tag';
import { generateTestID } from '../generateTestID';
import { Icon, type IconName } from '../images/Icon';
import { Colors, Styles, Typography, WINDOW_WIDTH } from '../theme';

const SWITCH_COLORS = {
  trackColor: { false: 'rgba(211,211,211, 0.5)', true: Colors.accentPrimary500 },
  thumbColor: Colors.accentSecondary500,
  // react-native-web has a separate prop for the thumb of a switch that is on.
  activeThumbColor: Colors.accentSecondary500,
};

interface ToggleSectionRowProps {
  title?: string;
  subtitle?: string;
  tagLabel?: string;
  tagBgColor?: string;
  toggleEnabled?: boolean;
  /** A change is being saved: the switch is locked, and already shows what was pressed. */
  loading?: boolean;
  disabled?: boolean;
  onToggleChange?: (value: boolean) => void;
  icon?: IconName;
  iconSize?: number;
  iconBgColor?: string;
  iconShape?: 'rounded' | 'normal';
  hideSeparator?: boolean;
  /** The suffix of the row's test identifiers. */
  testID?: string;
}

/** A settings row with a switch. */
export function ToggleSectionRow({
  title,
  subtitle,
  tagLabel,
  tagBgColor = Colors.supportPrimary50,
  toggleEnabled = false,
  loading = false,
  disabled = false,
  onToggleChange,
  icon,
  iconSize,
  iconBgColor = Colors.supportPrimary50,
  iconShape = 'rounded',
  hideSeparator = false,
  testID = '',
}: ToggleSectionRowProps) {
  const [pressed, setPressed] = useState<boolean>();
  if (!loading && pressed !== undefined) setPressed(undefined);
  const press = (value: boolean) => {
    setPressed(value);
    onToggleChange?.(value);
  };
  const idOf = (part: string) => generateTestID(`toggle-section-row-${part}-${testID}`);
  return (
    <View {...idOf('view')} style={styles.row}>
      <View
        {...idOf('icon')}
        style={[
          styles.icon,
          iconShape === 'rounded' && styles.roundIcon,
          { backgroundColor: iconBgColor },
        ]}
      >
        <Icon name={icon} size={iconSize} />
      </View>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text {...idOf('title')} numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {tagLabel ? (
            <View {...idOf('tag')}>
              <Tag small relative backgroundColor={tagBgColor}>
                {tagLabel}
              </Tag>
            </View>
          ) : null}
        </View>
        {subtitle ? (
          <Text {...idOf('subtitle')} numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      <Switch
        accessibilityLabel={title}
        testID={`toggle-section-row-switch-${testID}`}
        {...SWITCH_COLORS}
        value={loading ? (pressed ?? !toggleEnabled) : toggleEnabled}
        disabled={disabled || loading}
        onValueChange={press}
      />
      {!hideSeparator && <View style={styles.separator} />}
    </View>
  );
}

// Plain units: the system's switch does not scale either.
const styles = StyleSheet.create({
  row: {
    ...Styles.rowBetweenCenterItems,
    width: '100%',
    maxWidth: WINDOW_WIDTH,
    minHeight: 64,
    paddingVertical: 4,
  },
  icon: { ...Styles.centerContent, width: 42, height: 42, marginRight: 16 },
  roundIcon: { borderRadius: 21 },
  texts: { width: '75%', flexShrink: 1, paddingRight: 8 },
  titleLine: { ...Styles.rowCenterItems, gap: 6 },
  title: { ...Typography.body1, flexShrink: 1 },
  subtitle: { ...Typography.boldText, color: Colors.supportSecondary400, marginTop: 4 },
  separator: {
    ...Styles.separator,
    position: 'absolute',
    bottom: 0,
    backgroundColor: Colors.accentSecondary100,
  },
});
