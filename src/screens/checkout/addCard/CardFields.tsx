import { type Dispatch, type RefObject, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getCardBrandIcon } from '@/checkout/cards/cardBrands';
import {
  cardNicknameMaxLength,
  formatCardHolderName,
  formatCardNumber,
  formatExpiryDate,
  formatSecurityCode,
  isCardNumberValid,
  isExpiryDateValid,
  isSecurityCodeValid,
} from '@/checkout/cards/cardFields';
import { formatCpf, isValidCpf } from '@/checkout/validators/documents';
import { useText } from '@/i18n/useText';
import { IS_ANDROID } from '@/platform/constants';
import { Styles, vp } from '@/ui/theme';
import type { CardFormAction, CardFormState, CardTextAction } from './cardInputFormReducer';
import { type CardFieldHandle, CardTextInput } from './CardTextInput';

interface CardFieldsProps {
  form: CardFormState;
  isVoucherCard: boolean;
  dispatch: Dispatch<CardFormAction>;
}

/** "submit" keeps the keyboard up while the focus moves on. */
const leadsOn = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

const focus = (field: RefObject<CardFieldHandle | null>) => field.current?.focus();

export function CardFields({ form, isVoucherCard, dispatch }: CardFieldsProps) {
  const t = useText();
  const numberRef = useRef<CardFieldHandle>(null);
  const expiryRef = useRef<CardFieldHandle>(null);
  const codeRef = useRef<CardFieldHandle>(null);
  const holderRef = useRef<CardFieldHandle>(null);
  const cpfRef = useRef<CardFieldHandle>(null);
  const nicknameRef = useRef<CardFieldHandle>(null);
  useEffect(() => focus(numberRef), []);

  const change = (type: CardTextAction) => (payload: string) => dispatch({ type, payload });
  const nickname = t('Card nickname (optional)');

  return (
    <>
      <CardTextInput
        {...leadsOn}
        ref={numberRef}
        testID="card-number-input"
        label={t('Card Number')}
        placeholder={t('Enter your card number')}
        validationError={t('Please enter a valid card number')}
        keyboardType="numeric"
        rightIcon={isVoucherCard ? undefined : getCardBrandIcon(form.cardBrandType)}
        input={form.cardNumber}
        formatter={formatCardNumber}
        validator={isCardNumberValid}
        onInputChange={change('setCardNumber')}
        onValid={() => focus(expiryRef)}
        onSubmitEditing={() => focus(expiryRef)}
      />
      <View style={styles.halves}>
        <View style={Styles.flex1}>
          <CardTextInput
            {...leadsOn}
            ref={expiryRef}
            testID="card-expiry-input"
            label={t('Expiry Date')}
            placeholder={t('MM/YY')}
            validationError={t('Please enter a valid expiry date')}
            keyboardType="numeric"
            input={form.cardExpiryDate}
            formatter={formatExpiryDate}
            validator={isExpiryDateValid}
            onInputChange={change('setCardExpiryDate')}
            onValid={() => focus(codeRef)}
            onSubmitEditing={() => focus(codeRef)}
          />
        </View>
        <View style={Styles.flex1}>
          <CardTextInput
            {...leadsOn}
            ref={codeRef}
            testID="card-code-input"
            label={t('CVV')}
            placeholder={t('Enter your card CVV')}
            validationError={t('Please enter a valid security code')}
            keyboardType="numeric"
            input={form.cardSecurityCode}
            formatter={formatSecurityCode}
            validator={(code) => isSecurityCodeValid(code, form.cardBrandType)}
            onInputChange={change('setCardSecurityCode')}
            onValid={() => focus(holderRef)}
            onSubmitEditing={() => focus(holderRef)}
          />
        </View>
      </View>
      <CardTextInput
        {...leadsOn}
        ref={holderRef}
        testID="card-holder-input"
        label={t('Cardholder Name')}
        placeholder={t('Enter name on card')}
        autoCorrect={false}
        spellCheck={false}
        input={form.cardHolderName}
        formatter={formatCardHolderName}
        onInputChange={change('setCardHolderName')}
        onSubmitEditing={() => focus(cpfRef)}
      />
      <CardTextInput
        ref={cpfRef}
        testID="card-cpf-input"
        label={t('CPF ID')}
        placeholder={t('Enter CPF ID')}
        validationError={t('Please enter a valid CPF number')}
        keyboardType="numeric"
        submitBehavior="submit"
        input={form.cardCpf}
        formatter={formatCpf}
        validator={isValidCpf}
        onInputChange={change('setCardCpf')}
        onSubmitEditing={() => focus(nicknameRef)}
      />
      {IS_ANDROID && (
        <CardTextInput
          ref={nicknameRef}
          label={nickname}
          placeholder={nickname}
          maxLength={cardNicknameMaxLength}
          input={form.cardNickname}
          onInputChange={change('setCardNickname')}
          onSubmitEditing={() => Keyboard.dismiss()}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ halves: { ...Styles.row, gap: vp(16) } });
