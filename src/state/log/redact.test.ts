import { expect, test } from 'vitest';
import { redactedJson, redactedMessage } from './redact';

test.each([
  ['identificationData', '52998224725', '*******4725'],
  ['holderDocument', '52998224725', '*******4725'],
  ['documentNumber', '1234', '[hidden]'],
  ['identityDocument', '529.982.247-25', '**********7-25'],
  ['identification_value', '52998224725', '*******4725'],
  ['token', '{"signature":"MEUC"}', '[hidden]'],
  ['encryptedSecurityCode', 'eyJhbGci', '[hidden]'],
  ['paymentEncryptedSecurityCode', 'eyJhbGci', '[hidden]'],
  ['redirectResult', 'X6Xt+f/Q==', '[hidden]'],
  ['sessionData', 'Ab02b4c0', '[hidden]'],
  ['birthdate', '1990-04-12', '[hidden]'],
  ['lastName', 'Ribeiro', '[hidden]'],
  ['street', '1500', '[hidden]'],
  ['zip', '01310-100', '[hidden]'],
  ['deliveryInstructions', 'Ring "B"\ntwice', '[hidden]'],
  ['riderNotes', 'Key under the pot', '[hidden]'],
  ['reason', 'Ana from 12B was rude', '[hidden]'],
  ['lat', '-23.561', '[hidden]'],
  ['nickname', 'Blue', 'Blue'],
])(
  '%s %j is logged as %j, in variables and in a message that quotes them',
  (field, value, logged) => {
    const variables = { input: [{ [field]: value }] };
    expect(JSON.parse(redactedJson(variables))).toEqual({ input: [{ [field]: logged }] });
    expect(redactedMessage(`Bad ${value} in ${JSON.stringify(value)}`, variables)).toBe(
      `Bad ${logged} in "${logged}"`,
    );
  },
);

test("a customer's name is hidden in every field, and a product's is not", () => {
  const [sent, stored, product] = [
    { first_name: 'Lia', name: 'Lia' },
    { name: 'Lia Prado', firstName: 'Lia' },
    { name: 'Milk' },
  ];
  expect(redactedJson([sent, stored, product])).toBe(
    '[{"first_name":"[hidden]","name":"[hidden]"},{"name":"[hidden]","firstName":"[hidden]"},{"name":"Milk"}]',
  );
});

test("the values of an order's attributes are hidden, also in a message that quotes them", () => {
  const variables = {
    orderId: 'order-1',
    attributes: [
      { name: 'apartmentsNumber', value: '12B' },
      { name: 'riderNotes', value: 'Key under the pot' },
    ],
  };
  expect(redactedJson(variables)).not.toMatch(/12B|pot/);
  expect(redactedMessage('order-1: "Key under the pot" for 12B is too long', variables)).toBe(
    'order-1: "[hidden]" for [hidden] is too long',
  );
});

test('a secret that contains another is masked whole', () => {
  const variables = { code: 1234, phone: { number: '+5511991234000' } };
  expect(redactedMessage('+5511991234000 rejected 1234', variables)).toBe(
    '[hidden] rejected [hidden]',
  );
});

test('a short secret leaves the words around it readable', () => {
  expect(redactedMessage('Status 500: no flat 5', { aptNumber: '5' })).toBe(
    'Status 500: no flat [hidden]',
  );
});
