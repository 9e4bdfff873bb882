import { selectCheckoutTaxDetails } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { CheckoutValidationErrors } from '@/state/enums/enumerations';
import { Icon, SectionRow } from '@/ui';
import { useHasValidationError } from '../checkoutHooks';

interface CheckoutIdentificationInfoSelectionProps {
  onPress: () => void;
  hideSeparator?: boolean;
}

export function CheckoutIdentificationInfoSelection(row: CheckoutIdentificationInfoSelectionProps) {
  const t = useText();
  const taxDetails = useAppSelector(selectCheckoutTaxDetails);
  const isMissing = useHasValidationError(CheckoutValidationErrors.MISSING_TAX_DETAILS);
  const title = t('Identification Information');
  return (
    <SectionRow
      {...row}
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
