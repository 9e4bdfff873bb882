import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { selectSelectedPaymentMethodWithFallback } from '@/checkout/payments/paymentMethodList';
import { formatMethodLabel } from '@/checkout/payments/paymentMethodTexts';
import { setSelectedPaymentMethodCvv } from '@/checkout/state/checkoutActions';
import {
  type CheckoutPaymentMethod,
  CheckoutStatuses,
  CheckoutValidationErrors,
} from '@/checkout/state/checkoutRecords';
import { selectCheckoutPaymentMethodCvv } from '@/checkout/state/checkoutSelectors';
import { selectCheckoutFormValidationErrors } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { Icon, SectionRow, type TextFieldHandle, Touchable } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { useHasValidationError, useIsAnyInFlight } from '../checkoutHooks';
import { CheckoutCvvInputView } from './CheckoutCvvInputView';
import { PixSuggestionContainer } from './PixSuggestion';
import { useNotifyCheckoutPaymentMethod } from './useNotifyCheckoutPaymentMethod';

interface CheckoutPaymentMethodSelectionProps {
  hideSeparator?: boolean;
  hideChevron?: boolean;
  hideCvvInput?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A card's name goes above its digits; other methods have their label as the only line. */
function firstLineOf({ nickname, secondaryLabel }: CheckoutPaymentMethod, label: string): string {
  if (!secondaryLabel) return nickname ?? '';
  return nickname ? `${nickname} · ${label}` : label;
}

export function CheckoutPaymentMethodSelection({
  hideCvvInput = false,
  ...row
}: CheckoutPaymentMethodSelectionProps) {
  const t = useText();
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { paymentMethod, explicitSelection } = useAppSelector(
    selectSelectedPaymentMethodWithFallback,
  );
  const cvv = useAppSelector(selectCheckoutPaymentMethodCvv);
  const isLoading = useIsAnyInFlight([CheckoutStatuses.SAVED_CARDS_LOADING]);
  const isMissing = useHasValidationError(CheckoutValidationErrors.MISSING_PAYMENT_METHOD);
  const codeField = useMissingCodeFocus();
  const { notify, markAsNotified } = useNotifyCheckoutPaymentMethod();
  const { navigate } = useNavigation();
  const shown = isLoading ? undefined : paymentMethod;
  const label = shown && formatMethodLabel(intl, shown);

  const openMethods = () => {
    markAsNotified();
    navigate('PaymentMethodsScreen', { fromScreen: 'CheckoutScreen' });
  };

  return (
    <View>
      <SectionRow
        {...row}
        icon={<Icon name={shown?.icon ?? 'payment-method'} size={32} />}
        iconBackgroundColor={shown && 'transparent'}
        text={shown && label ? firstLineOf(shown, label) : t('Payment Method')}
        secondaryText={shown?.secondaryLabel || label}
        secondaryTextColor={Colors.supportPrimary400}
        textTestId="payment-method-section-text"
        contentContainerStyle={styles.texts}
        loading={isLoading}
        showError={isMissing}
        errorText={t('Please select a payment method!')}
        errorTextTestId="payment-method-section-error-text"
        // On the confirmation sheet, an empty place for the dot would indent this row alone.
        canHaveNotification={!row.hideChevron}
        notify={notify}
        onPress={openMethods}
      />
      {paymentMethod?.needSecurityCode && !hideCvvInput && (
        <CheckoutCvvInputView
          ref={codeField}
          cardName={`${firstLineOf(paymentMethod, label ?? '')} ${paymentMethod.secondaryLabel ?? ''}`}
          input={cvv ?? ''}
          setInput={(code) => dispatch(setSelectedPaymentMethodCvv(code))}
          backgroundColor={Colors.white}
        />
      )}
      {explicitSelection && (
        <Touchable testID="select-payment-method" onPress={openMethods}>
          <Text style={styles.link}>{t('Select payment method')}</Text>
        </Touchable>
      )}
      <PixSuggestionContainer />
    </View>
  );
}

/** The returned field gets the focus whenever the main button was pressed without its code. */
function useMissingCodeFocus() {
  const errors = useAppSelector(selectCheckoutFormValidationErrors);
  const field = useRef<TextFieldHandle>(null);
  const lastErrors = useRef(errors);
  useEffect(() => {
    // Another error that is put right leaves the focus where it is.
    const isNew = errors !== lastErrors.current && errors.length >= lastErrors.current.length;
    lastErrors.current = errors;
    if (isNew && errors.includes(CheckoutValidationErrors.VALID_CVV_MISSING))
      field.current?.focus();
  }, [errors]);
  return field;
}

const styles = StyleSheet.create({
  texts: { width: vp(300) },
  link: { ...Typography.body4, paddingVertical: vp(8), color: Colors.accentPrimary500 },
});
