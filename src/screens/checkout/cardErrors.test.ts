import { expect, test } from 'vitest';
import { errorTexts } from '@/testing/errorTexts';
import { type CardValues, cardErrors, emptyCard, isCardComplete } from './cardErrors';

const card: CardValues = {
  cardNumber: '4111 1111 1111 1111',
  cardExpiryDate: '12/40',
  cardSecurityCode: '737',
  cardHolderName: 'Ana Souza',
  cardCpf: '529.982.247-25',
  cardNickname: '',
};

test.each<[string, Partial<CardValues>, object, boolean]>([
  ['a whole card', {}, {}, true],
  ['an empty form', emptyCard, {}, false],
  ['a name of blanks', { cardHolderName: ' ' }, {}, false],
  [
    'half of each text',
    { cardNumber: '4111', cardExpiryDate: '12/', cardSecurityCode: '73', cardCpf: '529' },
    {
      cardNumber: 'Please enter a valid card number',
      cardExpiryDate: 'Please enter a valid expiry date',
      cardSecurityCode: 'Please enter a valid security code',
      cardCpf: 'Please enter a valid CPF number',
    },
    false,
  ],
  [
    'a number of another brand, typed after the code',
    { cardNumber: '3700 000000 00002' },
    { cardSecurityCode: 'Please enter a valid security code' },
    false,
  ],
])('%s', (_, changes, errors, isComplete) => {
  const changed = { ...card, ...changes };
  expect(errorTexts(cardErrors(changed))).toEqual(errors);
  expect(isCardComplete(changed, false)).toBe(isComplete);
});

test.each([
  ['', true],
  ['12/', false],
])('a voucher card that expires "%s" is complete: %s', (cardExpiryDate, isComplete) => {
  expect(isCardComplete({ ...card, cardExpiryDate }, true)).toBe(isComplete);
});
