import { expect, test } from 'vitest';
import { getFormattedAddress } from './orderRules';

const place = { city: 'São Paulo', country: 'Brasil', zip: '01304-001' };

test.each([
  [
    { address1: 'Rua Augusta, 1500 - Consolação, São Paulo - SP, 01304-001, Brasil', ...place },
    'Rua Augusta, 1500 - Consolação, São Paulo - SP, 01304-001, Brasil',
  ],
  [
    { address1: 'Rua São Paulo, 10', address2: '', ...place },
    'Rua São Paulo, 10, São Paulo, Brasil, 01304-001',
  ],
  [{ address1: 'Rua Augusta, 1500', city: 'São Paulo', zip: null }, 'Rua Augusta, 1500, São Paulo'],
  [undefined, ''],
])('the address %j reads "%s"', (address, text) => {
  expect(getFormattedAddress(address)).toBe(text);
});
