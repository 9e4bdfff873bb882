import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getCardBrand, getCardBrandIcon } from '@/checkout/cards/cardBrands';
import {
  cardNicknameMaxLength,
  formatCardHolderName,
  formatCardNumber,
  formatExpiryDate,
  formatSecurityCode,
} from '@/checkout/cards/cardFields';
import { useText } from '@/i18n/useText';
import { formatCpf } from '@/lib/validators/documents';
import { IS_ANDROID } from '@/platform/constants';
import type { TextFieldHandle } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { type CardValues, cardErrors } from '../cardErrors';
import { CardTextInput } from '../CardTextInput';

interface CardFieldsProps {
  card: CardValues;
  isVoucherCard: boolean;
  onChange: (change: Partial<CardValues>) => void;
}

/** "submit" keeps the keyboard up while the focus moves on. */
const leadsOn = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

type Field = keyof CardValues;

const order: Field[] = [
  'cardNumber',
  'cardExpiryDate',
  'cardSecurityCode',
  'cardHolderName',
  'cardCpf',
  'cardNickname',
];
/** The focus moves on from these by itself, once their text is valid as typed. */
const movesOnByItself = new Set<Field>(['cardNumber', 'cardExpiryDate', 'cardSecurityCode']);

const formats: Record<Field, (previous: string, typed: string) => string> = {
  cardNumber: formatCardNumber,
  cardExpiryDate: formatExpiryDate,
  cardSecurityCode: formatSecurityCode,
  cardHolderName: formatCardHolderName,
  cardCpf: formatCpf,
  cardNickname: (_, typed) => typed,
};

export function CardFields({ card, isVoucherCard, onChange }: CardFieldsProps) {
  const t = useText();
  const inputs = useRef<Partial<Record<Field, TextFieldHandle | null>>>({});
  useEffect(() => inputs.current.cardNumber?.focus(), []);
  const moveOn = (field: Field) => {
    const next = order[order.indexOf(field) + 1];
    if (next) inputs.current[next]?.focus();
    else Keyboard.dismiss();
  };

  const errors = cardErrors(card);
  const bind = (field: Field) => ({
    ref: (input: TextFieldHandle | null) => {
      inputs.current[field] = input;
    },
    value: card[field],
    error: errors[field] && t(errors[field]),
    onChangeText: (typed: string) => {
      onChange({ [field]: formats[field](card[field], typed) });
      const isValid = typed !== '' && !cardErrors({ ...card, [field]: typed })[field];
      if (isValid && movesOnByItself.has(field)) moveOn(field);
    },
    onSubmitEditing: () => moveOn(field),
  });
  const nickname = t('Card nickname (optional)');

  return (
    <>
      <CardTextInput
        {...leadsOn}
        {...bind('cardNumber')}
        testID="card-number-input"
        label={t('Card Number')}
        placeholder={t('Enter your card number')}
        keyboardType="numeric"
        rightIcon={isVoucherCard ? undefined : getCardBrandIcon(getCardBrand(card.cardNumber))}
      />
      <View style={styles.halves}>
        <View style={Styles.flex1}>
          <CardTextInput
            {...leadsOn}
            {...bind('cardExpiryDate')}
            testID="card-expiry-input"
            label={t('Expiry Date')}
            placeholder={t('MM/YY')}
            keyboardType="numeric"
          />
        </View>
        <View style={Styles.flex1}>
          <CardTextInput
            {...leadsOn}
            {...bind('cardSecurityCode')}
            testID="card-code-input"
            label={t('CVV')}
            placeholder={t('Enter your card CVV')}
            keyboardType="numeric"
          />
        </View>
      </View>
      <CardTextInput
        {...leadsOn}
        {...bind('cardHolderName')}
        testID="card-holder-input"
        label={t('Cardholder Name')}
        placeholder={t('Enter name on card')}
        autoCorrect={false}
        spellCheck={false}
      />
      <CardTextInput
        {...bind('cardCpf')}
        testID="card-cpf-input"
        label={t('CPF ID')}
        placeholder={t('Enter CPF ID')}
        keyboardType="numeric"
        submitBehavior="submit"
      />
      {IS_ANDROID && (
        <CardTextInput
          {...bind('cardNickname')}
          label={nickname}
          placeholder={nickname}
          maxLength={cardNicknameMaxLength}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ halves: { ...Styles.row, gap: vp(16) } });
