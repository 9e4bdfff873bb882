import { isMinor } from '../rules/identity.ts';
import { exampleAddresses } from '../seeds/addresses.ts';
import { type CardBehaviour, EXAMPLE_CPF, REFUSED_HOLDER, testCards } from '../seeds/testCards.ts';
import { exampleSearches } from '../seeds/towns.ts';
import { nowOf } from '../world/clock.ts';
import { hasOrdered } from '../world/ownOrders.ts';
import { type Person, isActive, isVerifiedElsewhere } from '../world/people.ts';
import type { World } from '../world/world.ts';
import { type Commands, InvalidInput, flag, text } from './input.ts';

const cardEntries = (matches: (behaviour: CardBehaviour) => boolean) =>
  testCards
    .filter(({ behaviour }) => matches(behaviour))
    .map(({ label, number }) => ({ label, text: number }));

export const customerCommands: Commands = {
  'set-code-retrieval': (world, { isOn }) => {
    world.retrievesCodes = flag(isOn);
  },
  /** `customer` is a first name or a phone number. */
  'expire-token': (world, { customer }) => {
    const wanted = text(customer);
    const person = [...world.people.values()].find(
      ({ phoneNumber, profile }) => phoneNumber === wanted || profile?.firstName === wanted,
    );
    if (!person) throw new InvalidInput(`There is no customer "${wanted}"`);
    for (const [token, { personId }] of world.sessions) {
      if (personId === person.id) world.sessions.delete(token);
    }
  },
};

/** What sets the customer apart; undefined for an ordinary sign-up in progress. */
function noteOn(world: World, person: Person): string | undefined {
  if (isVerifiedElsewhere(world, person, person.phoneNumber)) return 'Number in use';
  if (!person.profile) return undefined;
  if (person.accountStatus === 'DELETION_REQUESTED') return 'Deletion requested';
  if (!person.profile.birthdate) return 'No birth date';
  if (isMinor(person.profile.birthdate, nowOf(world))) return 'Under 18';
  if (person.isUnverified) return 'Unverified';
  return hasOrdered(world, person.id) ? 'Regular' : 'New here';
}

export const describeCustomers = (world: World) => ({
  people: [...world.people.values()]
    .filter(isActive)
    .map((person) => ({
      name: person.profile?.firstName ?? 'No profile',
      phoneNumber: person.phoneNumber,
      note: noteOn(world, person),
    }))
    .filter(({ note }) => note),
  retrievesCodes: world.retrievesCodes,
  textMessages: world.textMessages.slice(-3),
  addresses: exampleAddresses,
  searches: exampleSearches,
  vouchers: [...world.vouchers.keys()],
  shoppingLists: [...world.shoppingLists.values()].map(({ code, label }) => ({ code, label })),
  workingCard: [
    ...cardEntries((behaviour) => behaviour === 'works'),
    { label: 'Valid CPF', text: EXAMPLE_CPF },
  ],
  testCards: [
    ...cardEntries((behaviour) => behaviour !== 'works'),
    { label: 'Refused holder', text: REFUSED_HOLDER },
  ],
});
