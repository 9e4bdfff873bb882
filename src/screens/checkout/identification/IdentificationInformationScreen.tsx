import { useReducer } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard } from 'react-native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { updateIdentificationInformation } from '@/checkout/order/orderModifiers';
import { selectCheckoutTaxDetails } from '@/checkout/state/checkoutSelectors';
import { selectIsCheckoutLoading } from '@/checkout/state/derivedSelectors';
import { formatCpf } from '@/checkout/validators/documents';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { IdType } from '@/state/enums/serverEnumerations';
import { FormSheet } from '../forms/FormSheet';
import { RequestError } from '../forms/RequestError';
import { useSubmit } from '../forms/useSubmit';
import { IdentificationDocumentTypePicker } from './IdentificationDocumentTypePicker';
import { IdentificationInfoInput } from './IdentificationInfoInput';
import { identificationReducer } from './identificationReducer';
import { useIdentificationValidation } from './useIdentificationValidation';

const status = CheckoutStatuses.UPDATING_IDENTIFICATION_INFORMATION;

const idTypeOptions = [{ value: IdType.Cpf, label: 'CPF' }];

/** Saves the customer's document number on the order, for its invoice. */
export function IdentificationInformationScreen() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const saved = useAppSelector(selectCheckoutTaxDetails);
  const isSaving = useAppSelector((state) => selectIsCheckoutLoading(state, [status]));
  const [form, change] = useReducer(identificationReducer, {
    input: saved?.identificationData ?? '',
    error: '',
    selectedIdType: saved?.idType ?? IdType.Cpf,
    isIdentificationInputValid: true,
  });
  const { input, selectedIdType, isIdentificationInputValid } = form;
  const { validator, message } =
    useIdentificationValidation().getIdValidationByType(selectedIdType);

  const { submit } = useSubmit(async () => {
    const isValid = validator?.(input) ?? false;
    change({ type: 'setIsIdentificationInputValid', payload: isValid });
    if (!isValid) {
      // Focusing the field has hidden the earlier message; leaving it shows the message again.
      if (!isIdentificationInputValid) Keyboard.dismiss();
      return false;
    }
    const result = await dispatch(
      updateIdentificationInformation({
        documentType: selectedIdType,
        documentNumber: input,
        status,
      }),
    );
    if (updateIdentificationInformation.fulfilled.match(result)) return closeSheet();
    change({ type: 'setError', payload: formatMessage(checkoutMessages.somethingWrong) });
    return false;
  });

  return (
    <FormSheet
      title={formatMessage({ defaultMessage: 'Identification Information' })}
      button={{
        testID: 'identification-information-confirm-button',
        shouldShowLoading: isSaving,
        onPress: submit,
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
        placeholder={
          selectedIdType === IdType.Nit
            ? formatMessage({ defaultMessage: 'NIT including DV' })
            : formatMessage({ defaultMessage: 'ID number' })
        }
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
