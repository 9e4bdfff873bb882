import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { AdditionalAddressAttributesInput, Resolvers } from '../../schema/types.generated.ts';
import { nowOf } from '../../world/clock.ts';
import { type Person, type SavedAddress, signedInPerson } from '../../world/people.ts';
import type { World } from '../../world/world.ts';

const MAX_ADDRESSES = 10;

const optionalFields = { labelId: '', aptNumber: '', deliveryInstructions: '', neighborhood: '' };

/** Without those that are null, which keep their value. */
const givenOf = (attributes?: AdditionalAddressAttributesInput | null) =>
  Object.fromEntries(
    Object.entries(attributes ?? {}).filter(([, value]) => value !== null),
  ) as Partial<typeof optionalFields>;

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
    addUserAddress: (_parent, { address: input }, context) => {
      const person = signedInPerson(context);
      if (person.addresses.length >= MAX_ADDRESSES) {
        throw new GraphQLError(`A customer can save at most ${MAX_ADDRESSES} addresses`);
      }
      const now = timestampOf(context.world);
      const address: SavedAddress = {
        ...optionalFields,
        ...input.baseAddress,
        ...givenOf(input.additionalAddressAttributes),
        id: randomUUID(),
        isActive: true,
        createdAt: now,
        updatedAt: now,
      };
      person.addresses.push(address);
      activate(person, address.id);
      return { address: withOwner(person, address) };
    },
    editUserAddress: (_parent, { address: input }, context) => {
      const person = signedInPerson(context);
      const address = person.addresses.find(({ id }) => id === input.id);
      if (!address) throw new GraphQLError(`There is no saved address "${input.id}"`);
      Object.assign(address, input.baseAddress, givenOf(input.additionalAddressAttributes), {
        updatedAt: timestampOf(context.world),
      });
      if (input.isActive) activate(person, address.id);
      return { address: withOwner(person, address) };
    },
    deleteUserAddress: (_parent, { address_id }, context) => {
      const person = signedInPerson(context);
      const address = person.addresses.find(({ id }) => id === address_id);
      if (!address || address.isActive) return { status: 'FAILURE' };
      person.addresses = person.addresses.filter((other) => other !== address);
      return { status: 'SUCCESS' };
    },
  },
};
