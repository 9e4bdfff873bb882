import type { MessageDescriptor } from 'react-intl';

/** The text for each field of a form whose value is wrong. */
export type FormErrors<Field extends string> = Partial<Record<Field, MessageDescriptor>>;

export const hasErrors = (errors: FormErrors<string>): boolean =>
  Object.values(errors).some(Boolean);
