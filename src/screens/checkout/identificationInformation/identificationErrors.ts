import { defineMessages } from 'react-intl';
import type { FormErrors } from '@/lib/formErrors';
import { idValidationsByType } from '@/lib/validators/documents';
import type { IdType } from '@/state/schemaEnums.generated';

const messages = defineMessages<IdType>({
  cc: { defaultMessage: 'Your CC can be 6 to 10 digits long and contain only numbers' },
  ce: { defaultMessage: 'Your CE should be 6 to 10 digits long and consist only of numbers' },
  passport: {
    defaultMessage:
      'Your passport number can be 5 to 24 characters long and can contain numbers, letters, "-" and "."',
  },
  nit: { defaultMessage: 'The NIT including DV is 10 digits long and consists only of numbers' },
  cpf: { defaultMessage: 'Invalid ID. Please try again.' },
});

interface Identification {
  documentType: IdType;
  documentNumber: string;
}

/** No number is valid for a type that the server knows and the app does not. */
export function identificationErrors({
  documentType,
  documentNumber,
}: Identification): FormErrors<'documentNumber'> {
  const type = Object.hasOwn(messages, documentType) ? documentType : undefined;
  const isValid = type !== undefined && idValidationsByType[type](documentNumber);
  return { documentNumber: isValid ? undefined : messages[type ?? 'cpf'] };
}
