import { GraphQLError } from 'graphql';
import { isValidCpf } from '../rules/identity.ts';
import type { Person, StoredPaymentMethod } from './people.ts';
import type { Hub } from './shop.ts';
import type { World } from './world.ts';

interface CardInput {
  encryptedNumber: string;
  encryptedSecurityCode: string;
  holderName?: string | null;
  holderDocument?: string | null;
}

export interface PaymentMethodInput {
  nickname?: string | null;
  adyenCard?: CardInput | null;
  adyenDigital?: { kind: string; token: string } | null;
  starkBankPix?: { execute: boolean } | null;
  adyenClickToPay?: { execute: boolean } | null;
}

const WALLET_KINDS = new Set(['googlepay', 'applepay']);

const isClearText = (field: string) => /^[\d\s.-]*$/.test(field);

function checkCard({ encryptedNumber, encryptedSecurityCode, holderDocument }: CardInput): void {
  if (isClearText(encryptedNumber) || isClearText(encryptedSecurityCode)) {
    throw new GraphQLError('The card number and security code must be encrypted');
  }
  if (!isValidCpf(holderDocument ?? '')) throw new GraphQLError("The holder's CPF is not valid");
}

function spendWalletToken(world: World, kind: string, token: string): void {
  if (!WALLET_KINDS.has(kind)) throw new GraphQLError(`"${kind}" is not a known wallet`);
  if (world.usedWalletTokens.has(token)) {
    throw new GraphQLError('The wallet token has already been used');
  }
  world.usedWalletTokens.add(token);
}

/** A card's number is encrypted for the payment service, so its last digits are made up here. */
function toPaymentMethod(world: World, input: PaymentMethodInput, id: string): StoredPaymentMethod {
  const { nickname, adyenCard, adyenDigital, starkBankPix, adyenClickToPay } = input;
  // The app pays with a card that it has just added without asking for its security code again.
  const common = {
    id,
    nickname: nickname ?? '',
    brand: '',
    lastFour: '',
    requestSecurityCode: false,
  };
  if (adyenCard) {
    checkCard(adyenCard);
    return { ...common, kind: 'card', name: 'Visa', brand: 'visa', lastFour: id };
  }
  if (adyenDigital?.token) {
    spendWalletToken(world, adyenDigital.kind, adyenDigital.token);
    return { ...common, kind: 'wallet', name: adyenDigital.kind };
  }
  if (starkBankPix?.execute) return { ...common, kind: 'pix', name: 'PIX' };
  if (adyenClickToPay?.execute) return { ...common, kind: 'clickToPay', name: 'Click to Pay' };
  throw new GraphQLError('Name one payment method: a card, a wallet, PIX or Click to Pay');
}

export function addPaymentMethod(world: World, person: Person, input: PaymentMethodInput) {
  const method = toPaymentMethod(world, input, String(world.lastPaymentMethodId + 1));
  world.lastPaymentMethodId += 1;
  person.paymentMethods.push(method);
  return method;
}

/** Removing a method a second time succeeds, so that the app can retry after a lost response. */
export function removePaymentMethod(world: World, person: Person, id: string): void {
  const isOwn = person.paymentMethods.some((method) => method.id === id);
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
  const method = person.paymentMethods.find((candidate) => Number(candidate.id) === id);
  if (!method) throw new GraphQLError(`There is no payment method ${id}`);
  if (method.kind === 'pix' && !hub.paymentConfiguration.PIX_EnablePayment) {
    throw new GraphQLError('This store does not accept PIX');
  }
  if (method.requestSecurityCode && !encryptedSecurityCode) {
    throw new GraphQLError('This card needs its security code');
  }
  if (encryptedSecurityCode && isClearText(encryptedSecurityCode)) {
    throw new GraphQLError('The security code must be encrypted');
  }
  return method;
}
