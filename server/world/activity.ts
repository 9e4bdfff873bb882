import type { Fault } from '../http/network.ts';
import type { Session } from '../http/signIn.ts';
import type { Toggles } from '../http/toggles.ts';
import type { Voucher } from '../rules/vouchers.ts';
import type { Orders } from './orders.ts';
import type { People, Person } from './people.ts';
import type { SentCodes, TextMessage } from './textCodes.ts';

/** The state that changes as the shop is used: customers, sessions, orders and the controls. */
export interface Activity {
  people: People;
  signInCodes: SentCodes;
  /** Kept apart from `signInCodes`, so that they sign nobody in. */
  verificationCodes: SentCodes;
  /** When true, an Android phone reads its sign-in code from the text message by itself. */
  retrievesCodes: boolean;
  /** By token. */
  sessions: Map<string, Session>;
  textMessages: TextMessage[];
  vouchers: Map<Voucher['code'], Voucher>;
  orders: Orders;
  /** Only grows, so that the id of a deleted card is never reused. */
  lastPaymentMethodId: number;
  /** The former owner, by payment method id. */
  removedPaymentMethods: Map<string, Person['id']>;
  usedWalletTokens: Set<string>;
  /** Ids of the delivery slots that the controls have filled. */
  fullSlots: Set<string>;
  toggles: Toggles;
  /** When false, every payment is declined. */
  acceptsPayments: boolean;
  /** When false, every request of the app fails. */
  isOnline: boolean;
  /** Faults that wait for a matching request, oldest first. */
  faults: Fault[];
  /** Names of the GraphQL operations received so far, which the page suggests for a fault. */
  seenOperations: Set<string>;
}
