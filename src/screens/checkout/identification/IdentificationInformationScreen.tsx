import { useReducer } from 'react';
import { Keyboard } from 'react-native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { updateIdentificationInformation } from '@/checkout/order/orderModifiers';
import { selectCheckoutTaxDetails } from '@/checkout/state/checkoutSelectors';
import { formatCpf } from '@/checkout/validators/documents';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { IdType } from '@/state/enums/serverEnumerations';
import { useRequest } from '@/state/useRequest';
import { FormSheet } from '../forms/FormSheet';
import { RequestError } from '../forms/RequestError';
import { IdentificationDocumentTypePicker } from './IdentificationDocumentTypePicker';
import { IdentificationInfoInput } from './IdentificationInfoInput';
import { identificationReducer } from './identificationReducer';
import { useIdentificationValidation } from './useIdentificationValidation';

const status = CheckoutStatuses.UPDATING_IDENTIFICATION_INFORMATION;

const idTypeOptions = [{ value: IdType.Cpf, label: 'CPF' }];

/** Saves the customer's document number on the order, for its invoice. */
export function IdentificationInformationScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const saved = useAppSelector(selectCheckoutTaxDetails);
  const [form, change] = useReducer(identificationReducer, {
    input: saved?.identificationData ?? '',
    error: '',
    selectedIdType: saved?.idType ?? IdType.Cpf,
    isIdentificationInputValid: true,
  });
  const { input, selectedIdType, isIdentificationInputValid } = form;
  const { validator, message } =
    useIdentificationValidation().getIdValidationByType(selectedIdType);

  const document = { documentType: selectedIdType, documentNumber: input };
  const [save, isSaving] = useRequest(
    () => dispatch(updateIdentificationInformation({ ...document, status })).unwrap(),
    {
      onDone: closeSheet,
      onError: () => change({ type: 'setError', payload: t(checkoutMessages.somethingWrong) }),
    },
  );
  const confirm = () => {
    const isValid = validator?.(input) ?? false;
    change({ type: 'setIsIdentificationInputValid', payload: isValid });
    if (isValid) save();
    // Focusing the field has hidden the earlier message; leaving it shows the message again.
    else if (!isIdentificationInputValid) Keyboard.dismiss();
  };

  return (
    <FormSheet
      title={t('Identification Information')}
      button={{
        testID: 'identification-information-confirm-button',
        shouldShowLoading: isSaving,
        onPress: confirm,
      }}
    >
      <IdentificationDocumentTypePicker
        options={idTypeOptions}
        selectedIdType={selectedIdType}
        pickerEnabled={idTypeOptions.length > 1}
        onSelectedIdTypeChange={(payload) => change({ type: 'setSelectedIdType', payload })}
      />
      <IdentificationInfoInput
        inputValue={input}
        placeholder={selectedIdType === IdType.Nit ? t('NIT including DV') : t('ID number')}
        keyboardType={selectedIdType === IdType.Passport ? 'default' : 'numeric'}
        formatter={selectedIdType === IdType.Cpf ? formatCpf : undefined}
        isValid={isIdentificationInputValid}
        validationMessage={message}
        inputHandler={(payload) => change({ type: 'setInput', payload })}
      />
      {!isSaving && <RequestError text={form.error} />}
    </FormSheet>
  );
}
