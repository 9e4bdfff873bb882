import type { SentCode, Session, TextMessage } from '../http/signIn.ts';
import type { Toggles } from '../http/toggles.ts';
import type { Voucher } from '../rules/vouchers.ts';
import type { Orders } from './orders.ts';
import type { People } from './people.ts';

/** Everybody who deals with the shop, and what they have under way. */
export interface Town {
  people: People;
  /** By phone number. */
  sentCodes: Map<string, SentCode>;
  /** By token. */
  sessions: Map<string, Session>;
  textMessages: TextMessage[];
  vouchers: Map<Voucher['code'], Voucher>;
  orders: Orders;
  toggles: Toggles;
  /** False while every card, wallet and bank says no. */
  acceptsPayments: boolean;
  /** False while no request of the app gets through. */
  isOnline: boolean;
}
