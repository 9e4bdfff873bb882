import { isMinor } from '../rules/identity.ts';
import { exampleAddresses } from '../seeds/addresses.ts';
import { EXAMPLE_CPF, REFUSED_HOLDER, testCards } from '../seeds/testCards.ts';
import { exampleSearches } from '../seeds/towns.ts';
import { nowOf } from '../world/clock.ts';
import { hasOrdered } from '../world/ownOrders.ts';
import type { World } from '../world/world.ts';
import { type Commands, InvalidInput, text } from './input.ts';

export const customerCommands: Commands = {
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

function ageNoteOf(world: World, birthdate?: string): string {
  if (!birthdate) return 'No birth date';
  return isMinor(birthdate, nowOf(world)) ? 'Under 18' : '';
}

export const describeCustomers = (world: World) => ({
  people: [...world.people.values()]
    .filter(({ profile }) => profile)
    .map(({ id, profile, phoneNumber }) => ({
      name: profile?.firstName ?? '',
      phoneNumber,
      hasOrdered: hasOrdered(world, id),
      ageNote: ageNoteOf(world, profile?.birthdate),
    })),
  textMessages: world.textMessages.slice(-3),
  addresses: exampleAddresses,
  searches: exampleSearches,
  vouchers: [...world.vouchers.keys()],
  testCards: [
    ...testCards.map(({ label, number }) => ({ label, text: number })),
    { label: 'Refused holder', text: REFUSED_HOLDER },
    { label: 'Valid CPF', text: EXAMPLE_CPF },
  ],
});
