/*
 * Shows a small round button for emptying an input, or a spinner while loading. The caller does
 * the emptying in `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon } from '../images/Icon';
import { Spinner } from '../progress/Spinner';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';
import { Touchable } from './Touchable';

interface ClearInputButtonProps {
  /** Shows a spinner in place of the button. */
  isLoading?: boolean;
  onPress?: () => void;
  iconBackgroundColor?: string;
  iconColor?: string;
  /**
   * Size of the cross alone; the disc behind it keeps its own fixed size.
   */
  size?: number;
}

export function ClearInputButton({
  isLoading = false,
  onPress,
  iconBackgroundColor = '#bfbfbf',
  iconColor = 'white',
  size = 11,
}: ClearInputButtonProps) {
  // Has to stay above the early return: React needs the same hooks in the same order whether or
  // not `isLoading` is set.
  const t = useText();
  if (isLoading) return <Spinner color={Colors.accentSecondary300} style={styles.spinner} />;
  return (
    <Touchable
      onPress={onPress}
      accessibilityLabel={t('Clear')}
      touchArea={14}
      testID="clear-input-text"
      style={[Styles.centerContent, styles.button]}
    >
      <View style={[Styles.centerContent, styles.disc, { backgroundColor: iconBackgroundColor }]}>
        <Icon name="close" width={size} height={size} color={iconColor} />
      </View>
    </Touchable>
  );
}

/**
 * The drawn disc is small, so `touchArea` above widens what a finger can hit.
 */
const styles = StyleSheet.create({
  spinner: { marginRight: vp(12) },
  button: { marginRight: vp(10) },
  disc: { width: vp(17), height: vp(17), borderRadius: 50 },
});
