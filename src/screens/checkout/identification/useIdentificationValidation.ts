import { defineMessages } from 'react-intl';
import { idValidationsByType } from '@/checkout/validators/documents';
import { useText } from '@/i18n/useText';
import type { IdType } from '@/state/enums/serverEnumerations';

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

interface IdValidation {
  validator?: (documentNumber: string) => boolean;
  message?: string;
}

export function useIdentificationValidation() {
  const t = useText();
  /** Empty for a type that the server knows and the app does not. */
  const getIdValidationByType = (type: IdType): IdValidation =>
    Object.hasOwn(messages, type)
      ? { validator: idValidationsByType[type], message: t(messages[type]) }
      : {};
  return { getIdValidationByType };
}
