import { StyleSheet, Text, View } from 'react-native';
import { Icon, Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const HEIGHT = 40;
/** The chevron fills half of its icon's box. */
const CHEVRON_BOX = vp(20);

const PLUS_LOOK = {
  icon: 'super-tovu',
  color: Colors.accentPrimary600,
  backgroundColor: Colors.brandSecondary200,
} as const;
const CORE_LOOK = {
  icon: 'eta-timer',
  color: Colors.backgroundPrimary50,
  backgroundColor: Colors.accentSecondary300,
} as const;

interface EtaButtonProps {
  onPress: () => void;
  formattedAddress: string;
  etaLabel: string;
  superTovuMode: boolean;
  superTovuModeTitle: string;
  hubClosed: boolean;
  hubClosedTitle: string;
  isScheduledDeliveryEnabled: boolean;
  /** Adds the chevron: there is another assortment to choose. */
  selectionEnabled: boolean;
  disabled: boolean;
  loading: boolean;
}

function textOf(props: EtaButtonProps): string {
  if (props.superTovuMode) return props.superTovuModeTitle;
  if (props.hubClosed && props.isScheduledDeliveryEnabled) return props.hubClosedTitle;
  return props.formattedAddress ? props.etaLabel : '';
}

/** Shows the delivery estimate, or that orders are scheduled. */
export function EtaButton(props: EtaButtonProps) {
  const { onPress, superTovuMode, selectionEnabled, disabled, loading } = props;
  const { icon, color, backgroundColor } = superTovuMode ? PLUS_LOOK : CORE_LOOK;
  return (
    <Touchable
      {...generateTestID('address-widget')}
      accessibilityLabel={textOf(props)}
      aria-busy={loading}
      activeOpacity={0.6}
      disabled={disabled}
      onPress={onPress}
      style={styles.pill}
    >
      <View style={[styles.textPart, { backgroundColor }, loading && styles.dimmed]}>
        <Icon name={icon} size={vp(17)} color={color} />
        <Text numberOfLines={1} style={[Typography.button1, { color }]}>
          {textOf(props)}
        </Text>
      </View>
      {selectionEnabled && (
        <View style={[styles.chevronPart, { backgroundColor }]}>
          <Icon name="chevron-down" size={CHEVRON_BOX} color={color} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: { ...Styles.row, gap: 1.5, height: HEIGHT, borderRadius: HEIGHT / 2, overflow: 'hidden' },
  textPart: { ...Styles.rowCenterItems, gap: vp(6), paddingHorizontal: vp(14) },
  chevronPart: { ...Styles.centerContent, paddingLeft: vp(5), paddingRight: vp(8) },
  dimmed: { opacity: 0.6 },
});
