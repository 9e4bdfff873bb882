import { exampleAddresses } from '../seeds/addresses.ts';
import type { World } from '../world/world.ts';

/** Opens a session for a seeded customer, without the text message. */
export function openSession(world: World, firstName: string) {
  const person = world.people.values().find(({ profile }) => profile?.firstName === firstName);
  if (!person) throw new Error(`No customer is called ${firstName}`);
  const token = `token-of-${person.id}`;
  world.sessions.set(token, { personId: person.id, endsAt: Infinity });
  return { person, token };
}

export function exampleAddress(name: string) {
  const example = exampleAddresses.find((entry) => entry.name === name);
  if (!example) throw new Error(`No example address is called ${name}`);
  return example.address;
}
