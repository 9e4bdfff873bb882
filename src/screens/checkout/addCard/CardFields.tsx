import { type Dispatch, type RefObject, useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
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
  const { formatMessage } = useIntl();
  const numberRef = useRef<CardFieldHandle>(null);
  const expiryRef = useRef<CardFieldHandle>(null);
  const codeRef = useRef<CardFieldHandle>(null);
  const holderRef = useRef<CardFieldHandle>(null);
  const cpfRef = useRef<CardFieldHandle>(null);
  const nicknameRef = useRef<CardFieldHandle>(null);
  useEffect(() => focus(numberRef), []);

  const change = (type: CardTextAction) => (payload: string) => dispatch({ type, payload });
  const nickname = formatMessage({ defaultMessage: 'Card nickname (optional)' });

  return (
    <>
      <CardTextInput
        {...leadsOn}
        ref={numberRef}
        testID="card-number-input"
        label={formatMessage({ defaultMessage: 'Card Number' })}
        placeholder={formatMessage({ defaultMessage: 'Enter your card number' })}
        validationError={formatMessage({ defaultMessage: 'Please enter a valid card number' })}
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
            label={formatMessage({ defaultMessage: 'Expiry Date' })}
            placeholder={formatMessage({ defaultMessage: 'MM/YY' })}
            validationError={formatMessage({ defaultMessage: 'Please enter a valid expiry date' })}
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
            label={formatMessage({ defaultMessage: 'CVV' })}
            placeholder={formatMessage({ defaultMessage: 'Enter your card CVV' })}
            validationError={formatMessage({
              defaultMessage: 'Please enter a valid security code',
            })}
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
        label={formatMessage({ defaultMessage: 'Cardholder Name' })}
        placeholder={formatMessage({ defaultMessage: 'Enter name on card' })}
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
        label={formatMessage({ defaultMessage: 'CPF ID' })}
        placeholder={formatMessage({ defaultMessage: 'Enter CPF ID' })}
        validationError={formatMessage({ defaultMessage: 'Please enter a valid CPF number' })}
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
