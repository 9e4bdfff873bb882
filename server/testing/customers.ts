import { exampleAddresses } from '../seeds/addresses.ts';
import type { SavedAddress } from '../world/people.ts';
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

/** The part of an address that the address mutations take as `baseAddress`. */
export function baseAddressOf(address: SavedAddress) {
  const { formattedAddress, selectedAddress, street, route, zip, plusCode, lat, lng } = address;
  const { city, province, provinceCode, country, countryCode } = address;
  const place = { city, province, provinceCode, country, countryCode };
  return { formattedAddress, selectedAddress, street, route, zip, plusCode, lat, lng, ...place };
}

/**
 * An example address as a phone has it stored. A customer's copy is the one that the app saved on an
 * earlier launch, if any; otherwise each launch would save another.
 */
export function storedAddress(name: string, person?: { addresses: SavedAddress[] }) {
  const example = exampleAddress(name);
  const isCopy = ({ lat, lng }: SavedAddress) => lat === example.lat && lng === example.lng;
  return person?.addresses.find(isCopy) ?? example;
}
