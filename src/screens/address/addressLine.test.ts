import { expect, test } from 'vitest';
import { addressLine, tellApart } from './addressLine';

const formattedAddress = 'R. Augusta, 15 - Consolação, São Paulo - SP, 01304-001, Brasil';
const parts = { route: 'Rua Augusta', street: '15', neighborhood: 'Consolação', city: 'São Paulo' };

test.each([
  ['a flat', { ...parts, aptNumber: '42' }, 'Rua Augusta, 15, 42 - Consolação, São Paulo'],
  ['a house', { ...parts, aptNumber: '' }, formattedAddress],
  ['a flat of which only the text is known', { aptNumber: '42' }, `${formattedAddress}, 42`],
])('%s', (_case, address, line) => {
  expect(addressLine({ formattedAddress, ...address })).toBe(line);
});

test('of two towers, the same flat is shown with its instructions', () => {
  const flat = { ...parts, aptNumber: '42', deliveryInstructions: 'Torre A' };
  const saved = [
    { ...flat, id: 'a' },
    { ...flat, id: 'b', deliveryInstructions: 'Torre B' },
    { ...flat, id: 'c', aptNumber: '43' },
  ];
  expect(saved.map((address) => tellApart(address, saved).aptNumber)).toEqual([
    '42, Torre A',
    '42, Torre B',
    '43',
  ]);
  const inUse = { ...flat, id: 'a', city: 'Osasco' };
  expect(tellApart(inUse, saved).aptNumber).toBe('42, Torre A');
});
