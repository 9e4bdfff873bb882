/*
 * Renders a small "Info" link with an optional icon, which cannot be pressed when it has no
 * handler.
 */
import { StyleSheet, Text } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export function InfoButton({ onPress, hideIcon }: { onPress?: () => void; hideIcon?: boolean }) {
  const t = useText();
  // The wrapping arrow function calls the handler without arguments, so the press event does not
  // reach it.
  return (
    <Touchable disabled={!onPress} onPress={() => onPress?.()} touchArea={12} style={styles.button}>
      {!hideIcon && <Icon name="info" size={vp(20)} />}
      <Text style={styles.label}>{t('Info')}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { ...Styles.rowCenterItems, gap: vp(4) },
  label: { ...Typography.body4, color: Colors.accentPrimary600 },
});
