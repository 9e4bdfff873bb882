import { randomBytes, randomInt } from 'node:crypto';
import { type Person, countryOf, findByPhone } from '../world/people.ts';
import type { World } from '../world/world.ts';
import type { Handler } from './createApp.ts';

const MINUTE = 60_000;
const CODE_LIFETIME = 5 * MINUTE;
const TOKEN_LIFETIME = 30 * 24 * 60 * MINUTE;
const MAX_TRIES = 5;

export interface SentCode {
  code: string;
  endsAt: number;
  triesLeft: number;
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

/** Carries the codes that the phones' sign-in service fails with. */
class Refusal extends Error {
  readonly code: string;

  constructor(code: string, message: string) {
    super(message);
    this.code = code;
  }
}

function sendCode(world: World, phoneNumber: string): void {
  if (!/^\+[1-9]\d{7,14}$/.test(phoneNumber)) {
    throw new Refusal('auth/invalid-phone-number', 'Write the number as +5511912345678');
  }
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  const sentAt = Date.now();
  world.sentCodes.set(phoneNumber, { code, endsAt: sentAt + CODE_LIFETIME, triesLeft: MAX_TRIES });
  const text =
    countryOf(phoneNumber) === 'BR'
      ? `${code} é o seu código do Tovu. Não o compartilhe com ninguém.`
      : `${code} es tu código de Tovu. No lo compartas con nadie.`;
  world.textMessages.push({ phoneNumber, text, code, sentAt });
}

function confirmCode(world: World, phoneNumber: string, code: string): string {
  const sent = world.sentCodes.get(phoneNumber);
  if (!sent || Date.now() >= sent.endsAt) {
    throw new Refusal('auth/code-expired', 'The code has expired: ask for a new one');
  }
  if (sent.triesLeft === 0) {
    throw new Refusal('auth/too-many-requests', 'Too many wrong codes: ask for a new one');
  }
  if (sent.code !== code) {
    sent.triesLeft -= 1;
    throw new Refusal('auth/invalid-verification-code', 'The code is wrong');
  }
  world.sentCodes.delete(phoneNumber);
  const person = findByPhone(world, phoneNumber) ?? welcome(world, phoneNumber);
  const token = randomBytes(32).toString('base64url');
  world.sessions.set(token, { personId: person.id, endsAt: Date.now() + TOKEN_LIFETIME });
  return token;
}

/** Somebody new, who still has to complete a profile. */
function welcome(world: World, phoneNumber: string): Person {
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

/** Phone sign-in: "send-code" sends a text message, "confirm" trades its code for a token. */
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
      if (!(error instanceof Refusal)) throw error;
      return Response.json({ code: error.code, message: error.message }, { status: 400 });
    }
  };
}
