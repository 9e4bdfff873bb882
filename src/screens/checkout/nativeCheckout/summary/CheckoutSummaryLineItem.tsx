import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable, useOfferWords } from '@/ui';
import { Colors, Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';

interface CheckoutSummaryLineItemProps {
  /** The suffix of the row's test identifiers. */
  testID: string;
  leftText: string;
  leftSubText?: string | null;
  leftSubTextStyle?: StyleProp<TextStyle>;
  rightTagText?: string;
  /** What `rightText` would have been, struck through before it. */
  formerRightText?: string;
  rightText: string;
  rightIcon?: ReactNode;
  separator?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** Set on a row that folds the rows below it. */
  isExpanded?: boolean;
}

export function CheckoutSummaryLineItem({
  testID,
  leftText,
  leftSubText,
  leftSubTextStyle,
  rightTagText,
  formerRightText,
  rightText,
  rightIcon,
  separator = false,
  style,
  onPress,
  isExpanded,
}: CheckoutSummaryLineItemProps) {
  const offerWords = useOfferWords();
  const idOf = (part: string) => `checkout-summary-${part}-text-${testID}`;
  return (
    <Touchable
      accessible
      aria-expanded={isExpanded}
      onPress={onPress}
      style={[styles.row, separator && styles.separated, style]}
    >
      <View style={styles.left}>
        <Text testID={idOf('left')} numberOfLines={1} style={styles.label}>
          {leftText}
        </Text>
        {Boolean(leftSubText) && (
          <Text testID={idOf('left-sub')} style={[styles.subText, leftSubTextStyle]}>
            {leftSubText}
          </Text>
        )}
      </View>
      {Boolean(rightTagText) && (
        <View style={styles.tag}>
          <Text testID={idOf('right-tag')} numberOfLines={1} style={Typography.label1}>
            {rightTagText}
          </Text>
        </View>
      )}
      <View
        {...offerWords(rightText, formerRightText)}
        // The whole row is one stop of a phone's screen reader.
        accessible={undefined}
        style={styles.amounts}
      >
        {Boolean(formerRightText) && (
          <Text testID={idOf('right-sub')} style={styles.formerAmount}>
            {formerRightText}
          </Text>
        )}
        <Text testID={idOf('right')} style={styles.amount}>
          {rightText}
        </Text>
      </View>
      {rightIcon}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Styles.rowBetweenCenterItems,
    gap: vp(8),
    width: '100%',
    maxWidth: WINDOW_WIDTH,
    paddingVertical: vp(8),
  },
  separated: {
    paddingVertical: vp(12),
    borderTopWidth: 1,
    borderTopColor: Colors.accentSecondary100,
  },
  left: { flex: 1, minWidth: vp(50), gap: vp(2) },
  label: { ...Typography.subtitle3, color: Colors.supportPrimary400 },
  subText: { ...Typography.label2, color: Colors.supportSecondary600 },
  tag: {
    maxWidth: vp(180),
    paddingHorizontal: vp(8),
    paddingVertical: vp(3),
    borderRadius: vp(12),
    backgroundColor: Colors.highlightPrimary50,
  },
  amounts: { ...Styles.rowCenterItems, gap: vp(8) },
  formerAmount: {
    ...Typography.subtitle2,
    color: Colors.supportSecondary500,
    textDecorationLine: 'line-through',
  },
  amount: { ...Typography.body4, color: Colors.supportPrimary400 },
});
