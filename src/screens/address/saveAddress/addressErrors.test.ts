import { expect, test } from 'vitest';
import { errorTexts } from '@/testing/errorTexts';
import { addressErrors } from './addressErrors';

const missing = { aptNumber: 'The apartment number needs to be filled in' };

test.each([
  ['12', false, {}],
  ['', true, {}],
  ['', false, missing],
  [' ', false, missing],
])('apartment "%s", not required: %s', (aptNumber, isAptNumberNotRequired, errors) => {
  const details = { deliveryInstructions: '', addressLabelId: '001' };
  expect(errorTexts(addressErrors({ ...details, aptNumber, isAptNumberNotRequired }))).toEqual(
    errors,
  );
});
