import { expect, test } from 'vitest';
import { createAsk } from '../../testing/ask.ts';
import { baseAddressOf, exampleAddress, openSession } from '../../testing/customers.ts';
import { createWorld } from '../../world/world.ts';

const ADD = `mutation ($address: AddUserAddressInput!) { addUserAddress(address: $address) { address { id } } }`;
const EDIT = `mutation ($address: EditUserAddressInput!) { editUserAddress(address: $address) { address { id } } }`;
const DELETE = `mutation ($id: String!) { deleteUserAddress(address_id: $id) { status } }`;

const baseAddress = baseAddressOf(exampleAddress('São Paulo'));

function signIn(firstName: string) {
  const world = createWorld();
  const { person } = openSession(world, firstName);
  const activeIds = () => person.addresses.filter(({ isActive }) => isActive).map(({ id }) => id);
  return { person, activeIds, ask: createAsk(world, person.id) };
}

test('a new address becomes the only active one', async () => {
  const { ask, activeIds } = signIn('Ana');
  const { data } = await ask(ADD, { address: { baseAddress } });
  expect(activeIds()).toEqual([data.addUserAddress.address.id]);
});

test('a customer at the limit cannot add an address', async () => {
  const { ask, person } = signIn('Renata');
  const { errors } = await ask(ADD, { address: { baseAddress } });
  expect(errors?.[0]?.message).toContain('at most 10');
  expect(person.addresses).toHaveLength(10);
});

test("an edit keeps the fields it does not give, and cannot reach another's address", async () => {
  const { ask, person, activeIds } = signIn('Ana');
  const changes = { isActive: true, additionalAddressAttributes: { aptNumber: '', labelId: null } };
  await ask(EDIT, { address: { id: 'address-ana-office', ...changes } });
  expect(person.addresses[1]).toMatchObject({ aptNumber: '', labelId: '002', street: '1000' });
  expect(activeIds()).toEqual(['address-ana-office']);

  const { errors } = await ask(EDIT, { address: { id: 'address-sofia-home', ...changes } });
  expect(errors).toHaveLength(1);
});

test.each([
  ['address-ana-office', 'SUCCESS', 1],
  ['address-ana-home', 'FAILURE', 2],
  ['address-renata-2', 'FAILURE', 2],
])('deleting %s as Ana gives %s', async (id, status, left) => {
  const { ask, person } = signIn('Ana');
  expect((await ask(DELETE, { id })).data.deleteUserAddress.status).toBe(status);
  expect(person.addresses).toHaveLength(left);
});
