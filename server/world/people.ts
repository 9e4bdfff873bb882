import { GraphQLError } from 'graphql';
import type { ServerContext } from '../resolvers/context.ts';
import type { IdType } from '../schema/types.generated.ts';
import type { CardBehaviour } from '../seeds/testCards.ts';
import { nowOf } from './clock.ts';
import type { CountryCode, Hub } from './shop.ts';
import type { World } from './world.ts';

export interface Profile {
  firstName: string;
  lastName: string;
  email: string;
  country: string;
  /** As DD/MM/YYYY. */
  birthdate: string;
  wantsNewsletter: boolean;
}

export interface SavedAddress {
  id: string;
  labelId: string;
  aptNumber: string;
  deliveryInstructions: string;
  isActive: boolean;
  formattedAddress: string;
  selectedAddress: string;
  province: string;
  provinceCode: string;
  city: string;
  zip: string;
  country: string;
  countryCode: string;
  /** The house number. */
  street: string;
  /** The street's name. */
  route: string;
  plusCode: string;
  lat: number;
  lng: number;
  neighborhood: string;
  createdAt: string;
  updatedAt: string;
}

/** A payment method stored at the payment service; only cards are offered for reuse. */
export interface StoredPaymentMethod {
  id: string;
  kind: 'card' | 'wallet' | 'pix' | 'clickToPay';
  nickname: string;
  name: string;
  brand: string;
  lastFour: string;
  requestSecurityCode: boolean;
  /** Set for a test card. */
  behaviour?: CardBehaviour;
}

export interface Person {
  /**
   * The identity provider's part, "|" and the profile's id. The first seven characters must differ
   * between people: the app uses them as a storage key.
   */
  id: string;
  /** The number that the customer signs in with. */
  phoneNumber: string;
  /** The profile's number; `phoneNumber` when absent. */
  contactNumber?: string;
  /** The customer has yet to prove that the profile's number is theirs. */
  isUnverified?: boolean;
  /** "ACTIVE" when absent. */
  accountStatus?: 'ACTIVE' | 'DELETION_REQUESTED' | 'DISABLED';
  /** Absent until the customer has completed it. */
  profile?: Profile;
  addresses: SavedAddress[];
  paymentMethods: StoredPaymentMethod[];
  points: number;
  deliveryTokens: number;
  /** Money from refunds, in the currency of the customer's country. */
  refundWallet: number;
  /** As last given with an order. */
  taxDocument?: { type: IdType; number: string };
  /** By survey, the ids of the chosen answers in the order of the questions. */
  surveyChoices?: Record<string, string[]>;
}

export type People = Map<Person['id'], Person>;

export const profileIdOf = ({ id }: Person) => id.slice(id.indexOf('|') + 1);

/** Decides a customer's language, currency and payment methods. */
export const countryOf = (phoneNumber: string): CountryCode =>
  phoneNumber.startsWith('+55') ? 'BR' : 'MX';

/** The refund wallet is in the currency of the customer's country, and counts only there. */
export const hasWalletAt = (person: Person, hub: Hub) =>
  countryOf(person.phoneNumber) === hub.country;

export const walletBalanceAt = (person: Person, hub: Hub) =>
  hasWalletAt(person, hub) ? person.refundWallet : 0;

export const isActive = (person: Person) => person.accountStatus !== 'DISABLED';

export function findByPhone(world: World, phoneNumber: string): Person | undefined {
  return world.people
    .values()
    .filter(isActive)
    .find((person) => person.phoneNumber === phoneNumber);
}

export const contactNumberOf = (person: Person) => person.contactNumber ?? person.phoneNumber;

/** Whether a customer other than `person` has verified the number. */
export function isVerifiedElsewhere(world: World, person: Person, phoneNumber: string): boolean {
  return world.people
    .values()
    .filter(isActive)
    .filter((other) => other !== person && other.profile && !other.isUnverified)
    .some((other) => contactNumberOf(other) === phoneNumber);
}

/** The customer of a token, even of one from before the profile: it can still be renewed. */
export function findByToken(world: World, token: string): Person | undefined {
  const session = world.sessions.get(token);
  if (!session || nowOf(world) >= session.endsAt) return undefined;
  const person = world.people.get(session.personId);
  return person && isActive(person) ? person : undefined;
}

const tokenOf = ({ request }: ServerContext) => request.headers.get('authorization') ?? '';

/** The customer of the request's token; undefined when the token is missing or no longer valid. */
export function findSignedInPerson(context: ServerContext): Person | undefined {
  const { world } = context;
  const token = tokenOf(context);
  const person = findByToken(world, token);
  return person?.profile && world.sessions.get(token)?.isFromBeforeProfile ? undefined : person;
}

export const signedInPerson = (context: ServerContext): Person =>
  findSignedInPerson(context) ?? refuseToken();

/** A sign-up is repeated after a lost response, with the token from before the profile. */
export const personSigningUp = (context: ServerContext): Person =>
  findByToken(context.world, tokenOf(context)) ?? refuseToken();

function refuseToken(): never {
  throw new GraphQLError('Sign in first: the request carries no valid token', {
    extensions: { code: 'UNAUTHENTICATED' },
  });
}
