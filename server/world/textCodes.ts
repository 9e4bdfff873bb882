import { randomInt, randomUUID } from 'node:crypto';
import { HOUR_MS, MINUTE_MS, nowOf } from './clock.ts';
import { countryOf } from './people.ts';
import type { World } from './world.ts';

const CODE_LIFETIME_MS = 5 * MINUTE_MS;
const MAX_TRIES = 5;
/** Each code brings new tries, so the sends are limited too. A confirmed code resets the count. */
const MAX_SENDS_PER_HOUR = 5;

interface SentCode {
  id: string;
  code: string;
  endsAt: number;
  triesLeft: number;
  /** When this code and the unconfirmed ones of the hour before it were sent. */
  sendTimes: number[];
}

/** The latest code of each phone number. */
export type SentCodes = Map<string, SentCode>;

/** A text message that the customer's phone has received. */
export interface TextMessage {
  phoneNumber: string;
  text: string;
  code: string;
  sentAt: number;
}

export type SendFailure = 'invalidNumber' | 'tooManySends';
export type CheckFailure = 'expired' | 'tooManyTries' | 'wrongCode';

/** Sends a six-digit code by text message; it replaces the number's earlier code in `codes`. */
export function sendCode(
  world: World,
  codes: SentCodes,
  phoneNumber: string,
): SentCode | SendFailure {
  if (!/^\+[1-9]\d{7,14}$/.test(phoneNumber)) return 'invalidNumber';
  const sentAt = nowOf(world);
  const { sendTimes = [] } = codes.get(phoneNumber) ?? {};
  const recentSends = sendTimes.filter((time) => time > sentAt - HOUR_MS);
  if (recentSends.length >= MAX_SENDS_PER_HOUR) return 'tooManySends';

  const code = String(randomInt(1_000_000)).padStart(6, '0');
  const sent = {
    id: randomUUID(),
    code,
    endsAt: sentAt + CODE_LIFETIME_MS,
    triesLeft: MAX_TRIES,
    sendTimes: [...recentSends, sentAt],
  };
  codes.set(phoneNumber, sent);
  const text =
    countryOf(phoneNumber) === 'BR'
      ? `${code} é o seu código do Tovu. Não o compartilhe com ninguém.`
      : `${code} es tu código de Tovu. No lo compartas con nadie.`;
  world.textMessages.push({ phoneNumber, text, code, sentAt });
  return sent;
}

/** Uses up the right code, and one try for a wrong one. Undefined when the code is right. */
export function checkCode(
  world: World,
  codes: SentCodes,
  phoneNumber: string,
  code: string,
): CheckFailure | undefined {
  const sent = codes.get(phoneNumber);
  if (!sent || nowOf(world) >= sent.endsAt) return 'expired';
  if (sent.triesLeft === 0) return 'tooManyTries';
  if (sent.code !== code) {
    sent.triesLeft -= 1;
    return 'wrongCode';
  }
  codes.delete(phoneNumber);
  return undefined;
}
