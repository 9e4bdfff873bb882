import { useState } from 'react';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { updateIdentificationInformation } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { selectCheckoutTaxDetails } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { hasErrors } from '@/lib/formErrors';
import { formatCpf } from '@/lib/validators/documents';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { IdType } from '@/state/schemaEnums.generated';
import { useRequest } from '@/state/useRequest';
import { FormField, FormSheet, fieldStyles } from '@/ui';
import { Styles } from '@/ui/theme';
import { IdentificationDocumentTypePicker } from './IdentificationDocumentTypePicker';
import { identificationErrors } from './identificationErrors';

const status = CheckoutStatuses.UPDATING_IDENTIFICATION_INFORMATION;

const idTypeOptions = [{ value: IdType.Cpf, label: 'CPF' }];

/** Saves the customer's document number on the order, for its invoice. */
export function IdentificationInformationScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const saved = useAppSelector(selectCheckoutTaxDetails);
  const [documentType, setDocumentType] = useState(saved?.idType ?? IdType.Cpf);
  const [documentNumber, setDocumentNumber] = useState(saved?.identificationData ?? '');
  // What came of the last press on "Confirm", until the next edit.
  const [outcome, setOutcome] = useState<'refused' | 'failed'>();
  // The customer has returned to the field, which hides its error until they leave it.
  const [isCorrecting, setCorrecting] = useState(false);

  const document = { documentType, documentNumber };
  const errors = identificationErrors(document);
  const error = outcome === 'refused' && !isCorrecting ? errors.documentNumber : undefined;
  const [save, isSaving] = useRequest(
    () => dispatch(updateIdentificationInformation({ ...document, status })).unwrap(),
    { onDone: closeSheet, onError: () => setOutcome('failed') },
  );
  const confirm = () => {
    setCorrecting(false);
    if (hasErrors(errors)) setOutcome('refused');
    else save();
  };
  const type = (typed: string) => {
    const formatted = documentType === IdType.Cpf ? formatCpf(documentNumber, typed) : typed;
    setDocumentNumber(formatted.trim());
    setOutcome(undefined);
  };

  return (
    <FormSheet
      title={t('Identification Information')}
      onClose={closeSheet}
      button={{
        testID: 'identification-information-confirm-button',
        shouldShowLoading: isSaving,
        onPress: confirm,
      }}
      failure={outcome === 'failed' ? t(checkoutMessages.somethingWrong) : undefined}
    >
      <IdentificationDocumentTypePicker
        options={idTypeOptions}
        selectedIdType={documentType}
        pickerEnabled={idTypeOptions.length > 1}
        onSelectedIdTypeChange={setDocumentType}
      />
      <FormField
        testID="identification-information-text-input"
        label={t('ID Number')}
        placeholder={documentType === IdType.Nit ? t('NIT including DV') : t('ID number')}
        keyboardType={documentType === IdType.Passport ? 'default' : 'numeric'}
        autoCorrect={false}
        value={documentNumber}
        onChangeText={type}
        error={error && t(error)}
        showsErrorAtOnce
        onFocus={() => setCorrecting(true)}
        onBlur={() => setCorrecting(false)}
        containerStyle={Styles.marginTop20}
        style={fieldStyles.input}
      />
    </FormSheet>
  );
}
