import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { formatSecurityCode, isSecurityCodeValid } from '@/checkout/cards/cardFields';
import { useText } from '@/i18n/useText';
import { pressOnField } from '@/platform/browser/pressOnField';
import type { TextFieldHandle } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { securityCodeError } from '../cardErrors';
import { CardTextInput } from '../CardTextInput';

interface CheckoutCvvInputViewProps {
  ref?: Ref<TextFieldHandle>;
  /** Tells the fields of several cards apart, for screen readers. */
  cardName: string;
  input: string;
  setInput: (code: string) => void;
  hideTopBorder?: boolean;
  backgroundColor?: string;
  onEndEditing?: () => void;
  onPress?: () => void;
}

/** Asks for the security code of a saved card. */
export function CheckoutCvvInputView({
  ref,
  cardName,
  input,
  setInput,
  hideTopBorder = false,
  backgroundColor = Colors.backgroundPrimary100,
  onEndEditing,
  onPress,
}: CheckoutCvvInputViewProps) {
  const t = useText();
  const error = securityCodeError(input);
  return (
    <View style={[styles.box, !hideTopBorder && styles.framed, { backgroundColor }]}>
      {!isSecurityCodeValid(input) && (
        <Text style={styles.warning}>{t("Enter your card's security code (CVV)")}</Text>
      )}
      <CardTextInput
        ref={ref}
        label={t('CVV')}
        accessibilityLabel={`${t('CVV')}, ${cardName}`}
        placeholder={t('Enter your card CVV')}
        value={input}
        error={error && t(error)}
        onChangeText={(typed) => setInput(formatSecurityCode(input, typed))}
        onSubmitEditing={() => onEndEditing?.()}
        {...(onPress && pressOnField(onPress))}
        returnKeyType="done"
        keyboardType="numeric"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    paddingHorizontal: vp(16),
    paddingTop: vp(12),
    paddingBottom: vp(4),
    borderBottomLeftRadius: vp(8),
    borderBottomRightRadius: vp(8),
  },
  framed: {
    borderTopLeftRadius: vp(8),
    borderTopRightRadius: vp(8),
    borderWidth: 1,
    borderColor: '#F1F1F1',
  },
  warning: { ...Typography.label2, marginBottom: vp(8), color: Colors.systemError400 },
});
