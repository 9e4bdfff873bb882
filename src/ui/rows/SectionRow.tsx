import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { WINDOW_WIDTH } from '@/platform/constants';
import { NotificationDot } from '../badges/NotificationDot';
import { Touchable } from '../buttons/Touchable';
import { LiveText } from '../feedback/LiveText';
import { LoadingButtonAnimation } from '../feedback/LoadingButtonAnimation';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { Divider } from './Divider';

interface RowTextsProps {
  /** Shown only together with `text`. */
  title?: string;
  text?: string;
  /** Shown while there is no `text`. */
  placeholder?: string;
  secondaryText?: string;
  secondaryTextColor?: string;
  numberOfLines?: number;
  textTestId?: string;
  showError?: boolean;
  errorText?: string;
  errorTextTestId?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

interface SectionRowProps extends RowTextsProps {
  icon?: ReactNode;
  iconBackgroundColor?: string;
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  hideChevron?: boolean;
  hideSeparator?: boolean;
  /** Reserves the dot's place, so that rows with and without a dot line up. */
  canHaveNotification?: boolean;
  notify?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A setting with its current value, as on the checkout and order screens. */
export function SectionRow({
  icon,
  iconBackgroundColor = Colors.supportPrimary50,
  onPress,
  disabled = false,
  loading = false,
  hideChevron = false,
  hideSeparator = false,
  canHaveNotification = false,
  notify = false,
  containerStyle,
  ...texts
}: SectionRowProps) {
  return (
    <Touchable
      aria-busy={loading}
      onPress={onPress}
      disabled={disabled || loading}
      style={[styles.row, loading && styles.loading, containerStyle]}
    >
      <View style={[styles.left, disabled && Styles.opacityHalf]}>
        {(canHaveNotification || notify) && (
          <View aria-hidden style={styles.dotSlot}>
            {notify && <NotificationDot />}
          </View>
        )}
        <View style={[styles.iconHolder, { backgroundColor: iconBackgroundColor }]}>{icon}</View>
        <RowTexts {...texts} />
      </View>
      {!hideChevron && !loading && (
        <View style={[styles.chevron, disabled && Styles.opacityHalf]}>
          <Icon name="chevron-right" color={Colors.supportPrimary300} />
        </View>
      )}
      {loading && (
        <View style={styles.loader}>
          <LoadingButtonAnimation />
        </View>
      )}
      {!hideSeparator && <Divider style={styles.separator} />}
    </Touchable>
  );
}

function RowTexts({
  title,
  text,
  placeholder,
  secondaryText,
  secondaryTextColor,
  numberOfLines = 2,
  textTestId,
  showError = false,
  errorText = '',
  errorTextTestId,
  contentContainerStyle,
}: RowTextsProps) {
  const color = text ? Colors.supportPrimary400 : Colors.supportSecondary500;
  const line = { numberOfLines, testID: textTestId };
  return (
    <View style={[styles.texts, contentContainerStyle]}>
      {Boolean(title && text) && (
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
      {Boolean(text || placeholder) && (
        <Text {...line} style={[Typography.h2, { color }]}>
          {text || placeholder}
        </Text>
      )}
      {Boolean(secondaryText) && (
        <Text {...line} style={[Typography.h2, { color: secondaryTextColor || color }]}>
          {secondaryText}
        </Text>
      )}
      {showError && (
        <LiveText role="alert" testID={errorTextTestId} numberOfLines={1} style={styles.error}>
          {errorText}
        </LiveText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Styles.rowCenterItems,
    width: '100%',
    maxWidth: WINDOW_WIDTH,
    minHeight: 64,
    marginVertical: 4,
  },
  loading: { opacity: 0.4 },
  left: { ...Styles.rowCenterItems, width: '90%' },
  dotSlot: { width: vp(16), marginRight: vp(8) },
  iconHolder: { ...Styles.centerContent, width: 42, height: 42, borderRadius: 21, marginRight: 16 },
  texts: { width: '75%', flexShrink: 1, paddingVertical: 4 },
  title: { ...Typography.titleSmall2, color: Colors.supportSecondary500 },
  error: { ...Typography.titleSmall2, color: Colors.systemError400 },
  chevron: { width: '10%', alignItems: 'flex-end', paddingRight: 8 },
  loader: { position: 'absolute', right: 0 },
  separator: { position: 'absolute', bottom: 0, marginBottom: 0 },
});
