import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useText } from '@/i18n/useText';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Colors, Styles, Typography, vp } from '../theme';
import { EXPANDED, type ExpandableConfig, useExpandable } from './useExpandable';

interface ExpandableViewProps {
  children?: ReactNode;
  config?: ExpandableConfig;
  /** The style of the content's box. */
  style?: StyleProp<ViewStyle>;
  /** Rendered in the toggle row instead of "Show more" and "Show less". */
  header?: ReactNode;
  iconColor?: string;
}

/** Content clipped to `config.collapsedHeight`, with a row that expands it. */
export function ExpandableView({
  children,
  config,
  style,
  header,
  iconColor = Colors.accentPrimary600,
}: ExpandableViewProps) {
  const t = useText();
  const { onLayout, onPress, animatedStyle, height, state } = useExpandable(config);
  const { collapsedHeight = 0, direction = 'UP' } = config ?? {};
  const isExpanded = state === EXPANDED;
  // The measured height is rounded to pixels, so content that just fits can seem a fraction taller.
  const hasToggle = collapsedHeight === 0 || Math.floor(height) > Math.ceil(collapsedHeight);

  const toggle = hasToggle && (
    <Touchable aria-expanded={isExpanded} onPress={onPress} style={styles.toggle}>
      {header ? (
        <View style={Styles.flex1}>{header}</View>
      ) : (
        <Text style={styles.toggleText}>{isExpanded ? t('Show less') : t('Show more')}</Text>
      )}
      <View testID="expand-icon" style={[styles.chevron, Boolean(header) && Styles.alignEnd]}>
        <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={vp(16)} color={iconColor} />
      </View>
    </Touchable>
  );

  return (
    <View>
      {direction === 'DOWN' && toggle}
      <Animated.View
        aria-hidden={!isExpanded && collapsedHeight === 0}
        style={[styles.clip, !isExpanded && styles.untouchable, animatedStyle]}
      >
        <View onLayout={onLayout} style={[styles.content, style]}>
          {children}
        </View>
      </Animated.View>
      {direction === 'UP' && toggle}
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  untouchable: { pointerEvents: 'none' },
  // Absolute, so that the content takes its natural height whatever the clip.
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
  toggle: { ...Styles.rowCenterItems, paddingVertical: vp(8) },
  toggleText: { ...Typography.button1, color: Colors.accentPrimary600, marginRight: 6 },
  chevron: { width: '10%' },
});
