import { expect, test } from 'vitest';
import { errorTexts } from '@/testing/errorTexts';
import { type PersonalDetails, signUpErrors } from './signUpErrors';

const lia = { firstName: 'Lia', lastName: 'Souza', email: 'lia@example.com', birthdate: '' };
const required = 'This field is required';
const invalidEmail = 'Invalid email address. Please try again with a different one.';

test.each<[Partial<PersonalDetails>, boolean, object]>([
  [{}, false, {}],
  [{ firstName: '', lastName: '' }, false, { firstName: required, lastName: required }],
  [{ email: '' }, false, { email: required }],
  [{ email: 'lia@' }, false, { email: invalidEmail }],
  [{}, true, { birthdate: 'Invalid birth date' }],
  [{ birthdate: '31/02/1990' }, true, { birthdate: 'Invalid birth date' }],
  [{ birthdate: '28/02/1990' }, true, {}],
])('%j, asked for the birth date: %s', (details, asksBirthdate, errors) => {
  expect(errorTexts(signUpErrors({ ...lia, ...details }, asksBirthdate))).toEqual(errors);
});
