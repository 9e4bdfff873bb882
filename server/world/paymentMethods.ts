/*
 * Keeps each customer's stored payment methods: adds them, picks one for a payment, and updates or
 * removes it after use. Adding reads the input into details first and only then assigns an id and
 * stores the result. The world holds the id counter, the used wallet tokens and the owners of
 * removed ids, so these apply across customers.
 */
import { GraphQLError } from 'graphql';
import type { AddPaymentMethodInput } from '../schema/types.generated.ts';
import { readCard } from './cards.ts';
import type { Person, StoredPaymentMethod } from './people.ts';
import type { Hub } from './shop.ts';
import type { World } from './world.ts';

const WALLET_KINDS = new Set(['googlepay', 'applepay']);

function spendWalletToken(world: World, kind: string, token: string): void {
  // Checked before the token is recorded, so an unknown kind does not use it up.
  if (!WALLET_KINDS.has(kind)) throw new GraphQLError(`"${kind}" is not a known wallet`);
  if (world.usedWalletTokens.has(token)) {
    throw new GraphQLError('The wallet token has already been used');
  }
  world.usedWalletTokens.add(token);
}

async function readMethod(world: World, input: AddPaymentMethodInput) {
  const { adyenCard, adyenDigital, starkBankPix, adyenClickToPay } = input;
  // The first match wins: input with both a card and PIX adds the card.
  if (adyenCard) return { kind: 'card', ...(await readCard(adyenCard)) } as const;
  if (adyenDigital?.token) {
    spendWalletToken(world, adyenDigital.kind, adyenDigital.token);
    return { kind: 'wallet', name: adyenDigital.kind } as const;
  }
  if (starkBankPix?.execute) return { kind: 'pix', name: 'PIX' } as const;
  if (adyenClickToPay?.execute) return { kind: 'clickToPay', name: 'Click to Pay' } as const;
  throw new GraphQLError('Name one payment method: a card, a wallet, PIX or Click to Pay');
}

export async function addPaymentMethod(world: World, person: Person, input: AddPaymentMethodInput) {
  const details = await readMethod(world, input);
  // Counted after the await, so a rejected input takes no id and additions that overlap get
  // different ones.
  world.lastPaymentMethodId += 1;
  const method: StoredPaymentMethod = {
    id: String(world.lastPaymentMethodId),
    nickname: input.nickname ?? '',
    brand: '',
    lastFour: '',
    // The code that came with a new card covers its first payment; see `markAsUsed`.
    requestSecurityCode: false,
    ...details,
  };
  person.paymentMethods.push(method);
  return method;
}

/** A wallet's token authorises one payment, and so does the security code of a new card. */
export function markAsUsed(world: World, person: Person, method: StoredPaymentMethod): void {
  // Going through `removePaymentMethod` records the id, so a later removal by the same customer
  // still succeeds.
  if (method.kind === 'wallet') removePaymentMethod(world, person, method.id);
  if (method.kind === 'card') method.requestSecurityCode = method.behaviour !== 'needsNoCode';
}

/** Removing a method a second time succeeds, so that the app can retry after a lost response. */
export function removePaymentMethod(world: World, person: Person, id: string): void {
  const isOwn = person.paymentMethods.some((method) => method.id === id);
  // An id of another customer gives the same error as one that never existed.
  if (!isOwn && world.removedPaymentMethods.get(id) !== person.id) {
    throw new GraphQLError(`There is no card "${id}"`);
  }
  person.paymentMethods = person.paymentMethods.filter((method) => method.id !== id);
  world.removedPaymentMethods.set(id, person.id);
}

/** The customer's method with this id; throws unless it can pay at `hub` as requested. */
export function findUsableMethod(
  person: Person,
  hub: Hub,
  id: number,
  encryptedSecurityCode?: string | null,
): StoredPaymentMethod {
  // Stored ids are strings and the request sends a number, so "12" has to match 12.
  const method = person.paymentMethods.find((candidate) => Number(candidate.id) === id);
  if (!method) throw new GraphQLError(`There is no payment method ${id}`);
  if (method.kind === 'pix' && !hub.paymentConfiguration.PIX_EnablePayment) {
    throw new GraphQLError('This store does not accept PIX');
  }
  // Only the presence of the code is checked here; null and an empty string both count as missing.
  if (method.requestSecurityCode && !encryptedSecurityCode) {
    throw new GraphQLError('This card needs its security code');
  }
  return method;
}
