import { currentIntl } from '@/i18n/currentIntl';
import type { FormErrors } from '@/lib/formErrors';

/** The texts of the fields that have an error. */
export const errorTexts = (errors: FormErrors<string>) =>
  Object.fromEntries(
    Object.entries(errors).flatMap(([field, error]) =>
      error ? [[field, currentIntl.formatMessage(error)]] : [],
    ),
  );
