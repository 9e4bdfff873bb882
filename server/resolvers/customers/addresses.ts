import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Resolvers } from '../../http/graphql.ts';
import { nowOf } from '../../world/clock.ts';
import { type Person, type SavedAddress, signedInPerson } from '../../world/people.ts';
import type { World } from '../../world/world.ts';

const MAX_ADDRESSES = 10;

interface AddressInput {
  baseAddress?: object | null;
  additionalAddressAttributes?: object | null;
}

interface EditInput extends AddressInput {
  id: string;
  isActive?: boolean | null;
}

const optionalFields = { labelId: '', aptNumber: '', deliveryInstructions: '', neighborhood: '' };

/** The fields that the input sets; a null or absent one keeps its value. */
function changesOf({ baseAddress, additionalAddressAttributes }: AddressInput) {
  const fields = Object.entries({ ...baseAddress, ...additionalAddressAttributes });
  return Object.fromEntries(fields.filter(([, value]) => value !== null)) as Partial<SavedAddress>;
}

const timestampOf = (world: World) => new Date(nowOf(world)).toISOString();

function activate({ addresses }: Person, id: string): void {
  for (const address of addresses) address.isActive = address.id === id;
}

const withOwner = ({ id }: Person, address: SavedAddress) => ({ ...address, user_id: id });

export const addressResolvers: Resolvers = {
  Query: {
    getUserAddresses: (_parent, _args, context) => {
      const person = signedInPerson(context);
      return {
        addresses: person.addresses.map((address) => withOwner(person, address)),
        allowedMaxAddressCount: MAX_ADDRESSES,
      };
    },
  },
  Mutation: {
    addUserAddress: (_parent, { address: input }: { address: AddressInput }, context) => {
      const person = signedInPerson(context);
      if (person.addresses.length >= MAX_ADDRESSES) {
        throw new GraphQLError(`A customer can save at most ${MAX_ADDRESSES} addresses`);
      }
      const now = timestampOf(context.world);
      // The schema requires every field of `baseAddress`.
      const address = {
        ...optionalFields,
        ...changesOf(input),
        id: randomUUID(),
        createdAt: now,
        updatedAt: now,
      } as SavedAddress;
      person.addresses.push(address);
      activate(person, address.id);
      return { address: withOwner(person, address) };
    },
    editUserAddress: (_parent, { address: input }: { address: EditInput }, context) => {
      const person = signedInPerson(context);
      const address = person.addresses.find(({ id }) => id === input.id);
      if (!address) throw new GraphQLError(`There is no saved address "${input.id}"`);
      Object.assign(address, changesOf(input), { updatedAt: timestampOf(context.world) });
      if (input.isActive) activate(person, address.id);
      return { address: withOwner(person, address) };
    },
    deleteUserAddress: (_parent, { address_id }: { address_id: string }, context) => {
      const person = signedInPerson(context);
      const address = person.addresses.find(({ id }) => id === address_id);
      if (!address || address.isActive) return { status: 'FAILURE' };
      person.addresses = person.addresses.filter((other) => other !== address);
      return { status: 'SUCCESS' };
    },
  },
};
