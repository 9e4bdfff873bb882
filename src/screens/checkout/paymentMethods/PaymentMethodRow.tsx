import { type ComponentType, type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import {
  Icon,
  type IconName,
  NoveltyBadge,
  type TextFieldHandle,
  Touchable,
  generateTestID,
} from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { CheckoutCvvInputView } from '../payment/CheckoutCvvInputView';
import { type OptionProps, useOptionsTransition } from './cardOptions';

interface PaymentMethodRowProps {
  id: string;
  testID: string;
  label: string;
  secondaryLabel?: string;
  /** Why the method cannot be used. */
  thirdLabel?: string;
  icon?: IconName;
  hasNewBadge: boolean;
  selected: boolean;
  disabled: boolean;
  onPress: (id: string) => void;
  showCvvInput?: boolean;
  cvvInput: string;
  setCvvInput: (code: string, id: string) => void;
  codeField?: Ref<TextFieldHandle>;
  renderOptions: {
    shouldRender: boolean;
    optionComponent: ComponentType<OptionProps>;
    removeComponent: ReactNode;
  };
}

const oneLine = { numberOfLines: 1, adjustsFontSizeToFit: true };

export function PaymentMethodRow({
  id,
  testID,
  label,
  secondaryLabel,
  thirdLabel,
  icon = 'payment-method',
  hasNewBadge,
  selected,
  disabled,
  onPress,
  showCvvInput = false,
  cvvInput,
  setCvvInput,
  codeField,
  renderOptions: { shouldRender, optionComponent: Option, removeComponent },
}: PaymentMethodRowProps) {
  const [showOption, setShowOption] = useState(false);
  const isOpen = shouldRender && showOption;
  const name = [label, secondaryLabel].filter(Boolean).join(' ');
  const widthTransition = useOptionsTransition('width');

  return (
    <View style={[styles.container, selected && styles.selected, disabled && styles.disabled]}>
      <View>
        {isOpen && <View style={styles.remove}>{removeComponent}</View>}
        <Animated.View
          style={[Styles.rowCenterItems, widthTransition, { width: isOpen ? '85%' : '100%' }]}
        >
          <Touchable
            {...generateTestID(testID)}
            role="radio"
            accessibilityLabel={thirdLabel ? `${name} ${thirdLabel}` : name}
            aria-checked={selected}
            disabled={disabled}
            onPress={() => onPress(id)}
            style={styles.method}
          >
            <Icon name={icon} size={vp(40)} />
            <View style={styles.texts}>
              <Text {...oneLine} style={Typography.h2}>
                {label}
              </Text>
              {Boolean(secondaryLabel) && (
                <Text {...oneLine} style={Typography.subtitle2}>
                  {secondaryLabel}
                </Text>
              )}
              {Boolean(thirdLabel) && (
                <Text {...oneLine} style={styles.reason}>
                  {thirdLabel}
                </Text>
              )}
            </View>
            {hasNewBadge && <NoveltyBadge />}
          </Touchable>
          {shouldRender && (
            <Option cardName={name} showOption={showOption} setShowOption={setShowOption} />
          )}
        </Animated.View>
      </View>
      {/* Pressing the field chooses the card, so an unusable card has none. */}
      {showCvvInput && !disabled && (
        <View style={styles.code}>
          <CheckoutCvvInputView
            ref={codeField}
            cardName={name}
            input={cvvInput}
            setInput={(code) => setCvvInput(code, id)}
            onPress={() => onPress(id)}
            backgroundColor={Colors.backgroundPrimary50}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { backgroundColor: Colors.backgroundPrimary50 },
  selected: { backgroundColor: Colors.supportPrimary50 },
  disabled: { ...Styles.opacityHalf, pointerEvents: 'none' },
  method: {
    ...Styles.rowCenterItems,
    flex: 1,
    gap: vp(16),
    minHeight: vp(64),
    paddingHorizontal: vp(16),
  },
  texts: { flexShrink: 1, gap: vp(2) },
  reason: { ...Typography.label2, color: Colors.systemError400 },
  remove: { position: 'absolute', top: 0, right: 0, bottom: 0, width: '15%' },
  code: { paddingHorizontal: vp(16), paddingBottom: vp(12) },
});
