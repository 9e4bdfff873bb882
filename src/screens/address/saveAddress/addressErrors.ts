import { defineMessages } from 'react-intl';
import type { FormErrors } from '@/lib/formErrors';
import type { AddressDetails } from '../useSaveAddressFlow';

const { missingApartment } = defineMessages({
  missingApartment: { defaultMessage: 'The apartment number needs to be filled in' },
});

export const addressErrors = ({
  aptNumber,
  isAptNumberNotRequired,
}: AddressDetails): FormErrors<'aptNumber'> => ({
  aptNumber: isAptNumberNotRequired || aptNumber.trim() !== '' ? undefined : missingApartment,
});
