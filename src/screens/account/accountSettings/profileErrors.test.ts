import { expect, test } from 'vitest';
import { errorTexts } from '@/testing/errorTexts';
import { profileErrors } from './profileErrors';

test.each([
  ['Ana', 'Lima', '', {}],
  ['Ana', 'Lima', '28/02/1990', {}],
  ['Ana', 'Lima', '31/02/1990', { birthdate: 'Invalid birth date' }],
  ['', '', '', { firstName: 'This field is required', lastName: 'This field is required' }],
])('"%s", "%s" and "%s"', (firstName, lastName, birthdate, errors) => {
  expect(errorTexts(profileErrors({ firstName, lastName, birthdate }))).toEqual(errors);
});
