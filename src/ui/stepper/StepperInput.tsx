import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Colors, Styles, Typography, vp } from '../theme';

export type StepKind = 'increment' | 'decrement';

export interface StepperInputProps {
  /** What is counted, for screen readers. */
  itemName: string;
  initialValue?: number;
  /** Replaces the shown count whenever it changes; in between, taps move the count. */
  value?: number;
  step?: number;
  onChange?: (count: number, step: number, kind: StepKind) => void;
  style?: StyleProp<ViewStyle>;
  /** Blocks plus only: minus always works. */
  disabled?: boolean;
  isMax?: boolean;
  /** How many more units may be added. */
  max?: number;
  /** Taps are reported, but neither shown nor said: only `value` moves the count. */
  disableAutoUpdateValue?: boolean;
  /** Shows a trash can instead of minus at a count of 1. */
  useTrashIcon?: boolean;
  testIDSuffix?: string;
  /** Called when a tap on plus is refused. */
  onDisabledPress?: () => void;
}

const HIT_SLOP = { top: vp(5), bottom: vp(5), left: vp(7), right: vp(7) };

/** A quantity pill: a lone plus at 0, otherwise minus, count and plus. */
export function StepperInput({
  itemName,
  initialValue = 0,
  value,
  step = 1,
  onChange,
  style,
  disabled = false,
  isMax = false,
  max,
  disableAutoUpdateValue = false,
  useTrashIcon: hasTrashIcon = false,
  testIDSuffix = '',
  onDisabledPress,
}: StepperInputProps) {
  const t = useText();
  const [count, setCount] = useState(value ?? initialValue);
  const [lastValue, setLastValue] = useState(value);
  if (!Object.is(value, lastValue)) {
    setLastValue(value);
    setCount(value ?? count);
  }

  const isOpen = count !== 0;
  const isAtMax = isMax || (max != null && max <= 0);
  const isPlusBlocked = disabled || isAtMax;
  const isPlusGrey = isOpen ? isAtMax : disabled;
  const plusColor = isOpen ? Colors.accentSecondary500 : Colors.accentSecondary10;
  const centerTestID = `add-to-cart-button${testIDSuffix}`;

  const change = (newCount: number, kind: StepKind) => {
    // Otherwise the caller decides what comes of the tap, and has that said.
    if (!disableAutoUpdateValue) {
      setCount(newCount);
      announce(t('{name}, quantity: {count}', { name: itemName, count: newCount }));
    }
    onChange?.(newCount, step, kind);
  };

  return (
    <View style={[styles.pill, isOpen && styles.openPill, disabled && Styles.opacityHalf, style]}>
      {isOpen && (
        <>
          <Touchable
            accessibilityLabel={t('Remove one of {name}', { name: itemName })}
            testID={`btn-minus${testIDSuffix}`}
            touchArea={HIT_SLOP}
            onPress={() => change(count - step, 'decrement')}
            style={styles.endButton}
          >
            {hasTrashIcon && count === 1 ? (
              <Icon name="trash" size={vp(16)} color={Colors.accentSecondary500} />
            ) : (
              <Icon name="minus" color={Colors.accentSecondary500} />
            )}
          </Touchable>
          <View testID={centerTestID} style={styles.countBox}>
            <Text testID="add-to-cart-button-value" style={styles.count}>
              {count}
            </Text>
          </View>
        </>
      )}
      {/* One element in both states, so that it keeps the focus when the pill opens. */}
      <Touchable
        accessibilityLabel={t('Add {name}', { name: itemName })}
        testID={isOpen ? `btn-plus${testIDSuffix}` : centerTestID}
        touchArea={isOpen ? HIT_SLOP : undefined}
        disabled={disabled && !isOpen}
        activeOpacity={isOpen && isPlusBlocked ? 1 : 0.2}
        onPress={() => (isPlusBlocked ? onDisabledPress?.() : change(count + step, 'increment'))}
        style={isOpen ? styles.endButton : Styles.flexCenterContent}
      >
        <Icon name="plus" color={isPlusGrey ? Colors.supportSecondary400 : plusColor} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    height: vp(34),
    borderRadius: vp(8),
    marginBottom: vp(8),
    marginHorizontal: vp(10),
    backgroundColor: Colors.accentSecondary100,
  },
  openPill: {
    justifyContent: 'space-between',
    paddingHorizontal: vp(9),
    backgroundColor: Colors.accentPrimary500,
  },
  endButton: { ...Styles.centerContent, width: vp(16) },
  countBox: { ...Styles.centerContent, width: '40%', pointerEvents: 'none' },
  count: { ...Typography.subtitle1, color: Colors.accentSecondary500 },
});
