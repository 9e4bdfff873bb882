import { randomBytes, randomInt } from 'node:crypto';
import { DAY_MS, HOUR_MS, MINUTE_MS, nowOf } from '../world/clock.ts';
import { type Person, countryOf, findByPhone } from '../world/people.ts';
import type { World } from '../world/world.ts';
import type { Handler } from './createApp.ts';

const CODE_LIFETIME_MS = 5 * MINUTE_MS;
const TOKEN_LIFETIME_MS = 30 * DAY_MS;
const MAX_TRIES = 5;
/** Each code brings new tries, so the sends are limited too. A successful sign-in resets the count. */
const MAX_SENDS_PER_HOUR = 5;

export interface SentCode {
  code: string;
  endsAt: number;
  triesLeft: number;
  /** When this code and the unconfirmed ones of the hour before it were sent. */
  sendTimes: number[];
}

export interface Session {
  personId: Person['id'];
  endsAt: number;
}

/** A text message that the customer's phone has received. */
export interface TextMessage {
  phoneNumber: string;
  text: string;
  code: string;
  sentAt: number;
}

/** `code` is one of the error codes of the sign-in SDK on phones. */
class SignInError extends Error {
  readonly code: string;

  constructor(code: string, message: string) {
    super(message);
    this.code = code;
  }
}

function sendCode(world: World, phoneNumber: string): void {
  if (!/^\+[1-9]\d{7,14}$/.test(phoneNumber)) {
    throw new SignInError('auth/invalid-phone-number', 'Write the number as +5511912345678');
  }
  const sentAt = nowOf(world);
  const { sendTimes = [] } = world.sentCodes.get(phoneNumber) ?? {};
  const recentSends = sendTimes.filter((time) => time > sentAt - HOUR_MS);
  if (recentSends.length >= MAX_SENDS_PER_HOUR) {
    throw new SignInError('auth/too-many-requests', 'Too many codes were sent: try again later');
  }
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  world.sentCodes.set(phoneNumber, {
    code,
    endsAt: sentAt + CODE_LIFETIME_MS,
    triesLeft: MAX_TRIES,
    sendTimes: [...recentSends, sentAt],
  });
  const text =
    countryOf(phoneNumber) === 'BR'
      ? `${code} é o seu código do Tovu. Não o compartilhe com ninguém.`
      : `${code} es tu código de Tovu. No lo compartas con nadie.`;
  world.textMessages.push({ phoneNumber, text, code, sentAt });
}

function confirmCode(world: World, phoneNumber: string, code: string): string {
  const sent = world.sentCodes.get(phoneNumber);
  if (!sent || nowOf(world) >= sent.endsAt) {
    throw new SignInError('auth/code-expired', 'The code has expired: ask for a new one');
  }
  if (sent.triesLeft === 0) {
    throw new SignInError('auth/too-many-requests', 'Too many wrong codes: ask for a new one');
  }
  if (sent.code !== code) {
    sent.triesLeft -= 1;
    throw new SignInError('auth/invalid-verification-code', 'The code is wrong');
  }
  world.sentCodes.delete(phoneNumber);
  const person = findByPhone(world, phoneNumber) ?? createPerson(world, phoneNumber);
  const token = randomBytes(32).toString('base64url');
  world.sessions.set(token, { personId: person.id, endsAt: nowOf(world) + TOKEN_LIFETIME_MS });
  return token;
}

/** A new customer, without a profile yet. */
function createPerson(world: World, phoneNumber: string): Person {
  const person: Person = {
    id: `${randomBytes(6).toString('hex')}|${randomBytes(12).toString('hex')}`,
    phoneNumber,
    addresses: [],
    paymentMethods: [],
    points: 0,
    deliveryTokens: 0,
    refundWallet: 0,
  };
  world.people.set(person.id, person);
  return person;
}

const textIn = (value: unknown) => (typeof value === 'string' ? value : '');

/** Phone sign-in: "send-code" sends a text message, "confirm" exchanges its code for a token. */
export function createSignInHandler(world: World): Handler {
  return async (request) => {
    const body: unknown = await request.json().catch(() => undefined);
    const { phoneNumber, code } = Object(body) as Record<string, unknown>;
    try {
      switch (`${request.method} ${new URL(request.url).pathname}`) {
        case 'POST /sign-in/send-code':
          sendCode(world, textIn(phoneNumber));
          return Response.json({});
        case 'POST /sign-in/confirm':
          return Response.json({ token: confirmCode(world, textIn(phoneNumber), textIn(code)) });
        default:
          return new Response('Not found', { status: 404 });
      }
    } catch (error) {
      if (!(error instanceof SignInError)) throw error;
      return Response.json({ code: error.code, message: error.message }, { status: 400 });
    }
  };
}
