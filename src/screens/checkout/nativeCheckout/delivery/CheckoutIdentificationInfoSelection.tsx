import { useNavigation } from '@react-navigation/native';
import { CheckoutValidationErrors } from '@/checkout/state/checkoutRecords';
import { selectCheckoutTaxDetails } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Icon, SectionRow } from '@/ui';
import { useHasValidationError } from '../../checkoutHooks';

export function CheckoutIdentificationInfoSelection() {
  const t = useText();
  const { navigate } = useNavigation();
  const taxDetails = useAppSelector(selectCheckoutTaxDetails);
  const isMissing = useHasValidationError(CheckoutValidationErrors.MISSING_TAX_DETAILS);
  const title = t('Identification Information');
  return (
    <SectionRow
      hideSeparator
      onPress={() => navigate('IdentificationInformationScreen')}
      icon={<Icon name="user" />}
      title={title}
      placeholder={title}
      text={taxDetails?.identificationData ?? ''}
      textTestId="identification-section-text"
      showError={isMissing}
      errorText={t('Missing identification information!')}
      errorTextTestId="identification-section-error-text"
    />
  );
}
