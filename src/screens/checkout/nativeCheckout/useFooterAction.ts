import { useNavigation } from '@react-navigation/native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { validateCheckoutForm } from '@/checkout/confirmation/validateCheckout';
import {
  checkoutActionButtonTapped,
  setCheckoutErrorNotification,
} from '@/checkout/state/checkoutActions';
import { selectCheckoutAgeVerificationRequired } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectIsUserAgeAbove18, selectUserBirthDate } from '@/state/user/userSelectors';

/** Validates the form and the customer's age, then opens the confirmation. */
export function useFooterAction(): () => void {
  const t = useText();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isAgeRestricted = useAppSelector(selectCheckoutAgeVerificationRequired);
  const birthDate = useAppSelector(selectUserBirthDate);
  const isAdult = useAppSelector(selectIsUserAgeAbove18);

  return () => {
    // The second tap of a double tap can arrive before the sheet covers the button.
    if (!navigation.isFocused() || !dispatch(validateCheckoutForm())) return;
    dispatch(checkoutActionButtonTapped());
    if (!isAgeRestricted || (birthDate && isAdult)) {
      navigation.navigate('CheckoutConfirmationScreen');
    } else if (!birthDate) navigation.navigate('CheckoutAgeConfirmationDialog');
    else dispatch(setCheckoutErrorNotification(t(checkoutMessages.underAge)));
  };
}
