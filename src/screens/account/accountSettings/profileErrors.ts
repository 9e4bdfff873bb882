import type { FormErrors } from '@/lib/formErrors';
import { isValidBirthDate } from '@/lib/validators/dates';
import { authMessages } from '@/screens/auth';

export const EDITABLE_FIELDS = ['firstName', 'lastName', 'birthdate'] as const;
export type EditableField = (typeof EDITABLE_FIELDS)[number];
export type ProfileValues = Record<EditableField, string>;

/**
 * Of texts that are already trimmed. A customer without a birth date sees no error, but can save only
 * with one.
 */
export const profileErrors = ({
  firstName,
  lastName,
  birthdate,
}: ProfileValues): FormErrors<EditableField> => ({
  firstName: firstName === '' ? authMessages.required : undefined,
  lastName: lastName === '' ? authMessages.required : undefined,
  birthdate:
    birthdate === '' || isValidBirthDate(birthdate) ? undefined : authMessages.invalidBirthdate,
});
