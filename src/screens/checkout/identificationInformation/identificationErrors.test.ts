import { expect, test } from 'vitest';
import { IdType } from '@/state/schemaEnums.generated';
import { errorTexts } from '@/testing/errorTexts';
import { identificationErrors } from './identificationErrors';

const invalid = { documentNumber: 'Invalid ID. Please try again.' };

test.each([
  [IdType.Cpf, '529.982.247-25', {}],
  [IdType.Cpf, '', invalid],
  [IdType.Passport, 'AB1234', {}],
  [
    IdType.Nit,
    '12',
    { documentNumber: 'The NIT including DV is 10 digits long and consists only of numbers' },
  ],
  ['new' as IdType, '529.982.247-25', invalid],
])('%s "%s"', (documentType, documentNumber, errors) => {
  expect(errorTexts(identificationErrors({ documentType, documentNumber }))).toEqual(errors);
});
