import { expect, test } from 'vitest';
import { addressLine } from './addressLine';

const formattedAddress = 'R. Augusta, 15 - Consolação, São Paulo - SP, 01304-001, Brasil';
const parts = { route: 'Rua Augusta', street: '15', neighborhood: 'Consolação', city: 'São Paulo' };

test.each([
  ['a flat', { ...parts, aptNumber: '42' }, 'Rua Augusta, 15, 42 - Consolação, São Paulo'],
  ['a house', { ...parts, aptNumber: '' }, formattedAddress],
  ['a flat of which only the text is known', { aptNumber: '42' }, `${formattedAddress}, 42`],
])('%s', (_case, address, line) => {
  expect(addressLine({ formattedAddress, ...address })).toBe(line);
});
