import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { selectCheckoutCurrencySymbol } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { isValidTipAmount } from '@/lib/validators/tip';
import { useAppSelector } from '@/state/access';
import { TextField, type TextFieldHandle, fieldStyles } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

const AMOUNT_HEIGHT = vp(44);

interface CustomTipInputProps {
  tipAmountInput: string;
  setTipAmountInput: (amount: string) => void;
}

const withComma = (amount: string) => amount.replace('.', ',');

export function CustomTipInput({ tipAmountInput, setTipAmountInput }: CustomTipInputProps) {
  const t = useText();
  const { formatNumber } = useIntl();
  const currencySymbol = useAppSelector(selectCheckoutCurrencySymbol);
  const field = useRef<TextFieldHandle>(null);
  const isScreenFocused = useIsFocused();
  useEffect(() => {
    if (isScreenFocused) field.current?.focus();
  }, [isScreenFocused]);

  const change = (typed: string) => {
    if (typed.length < tipAmountInput.length) setTipAmountInput(typed);
    else if (isValidTipAmount(typed)) setTipAmountInput(withComma(typed));
  };

  return (
    <View style={styles.row}>
      <Text allowFontScaling={false} style={styles.symbol}>
        {currencySymbol}
      </Text>
      <TextField
        ref={field}
        testID="custom-tip-input"
        accessibilityLabel={t('What amount would you like to contribute?')}
        disableFloatingLabel
        allowFontScaling={false}
        keyboardType="numeric"
        submitBehavior="submit"
        placeholder={formatNumber(0, { minimumFractionDigits: 2 })}
        value={withComma(tipAmountInput)}
        onChangeText={change}
        containerStyle={Styles.flex1}
        fieldStyle={[fieldStyles.underline, fieldStyles.active]}
        style={styles.amount}
      />
    </View>
  );
}

const { fontFamily } = Typography.body1;

const styles = StyleSheet.create({
  row: { ...Styles.row, gap: vp(12), marginTop: vp(28) },
  symbol: { ...Typography.body1, fontSize: vp(28), lineHeight: AMOUNT_HEIGHT },
  amount: { fontFamily, fontSize: vp(28), height: AMOUNT_HEIGHT, minWidth: 0 },
});
