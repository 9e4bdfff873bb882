import { randomBytes } from 'node:crypto';
import { DAY_MS, nowOf } from '../world/clock.ts';
import { type Person, findByPhone, findByToken } from '../world/people.ts';
import { type CheckFailure, type SendFailure, checkCode, sendCode } from '../world/textCodes.ts';
import type { World } from '../world/world.ts';
import type { Handler } from './createApp.ts';

const TOKEN_LIFETIME_MS = 30 * DAY_MS;

export interface Session {
  personId: Person['id'];
  endsAt: number;
  /** The token was issued before the customer had a profile, and is refused once there is one. */
  isFromBeforeProfile?: boolean;
}

/** With the error codes of the sign-in SDK on phones. */
const ERRORS: Record<
  SendFailure | CheckFailure | 'sessionEnded',
  { code: string; message: string }
> = {
  invalidNumber: {
    code: 'auth/invalid-phone-number',
    message: 'Write the number as +5511912345678',
  },
  tooManySends: {
    code: 'auth/too-many-requests',
    message: 'Too many codes were sent: try again later',
  },
  expired: { code: 'auth/code-expired', message: 'The code has expired: ask for a new one' },
  tooManyTries: {
    code: 'auth/too-many-requests',
    message: 'Too many wrong codes: ask for a new one',
  },
  wrongCode: { code: 'auth/invalid-verification-code', message: 'The code is wrong' },
  sessionEnded: {
    code: 'auth/user-token-expired',
    message: 'The session has ended: sign in again',
  },
};

const refuse = (failure: keyof typeof ERRORS) => Response.json(ERRORS[failure], { status: 400 });

function requestCode(world: World, phoneNumber: string): Response {
  const sent = sendCode(world, world.signInCodes, phoneNumber);
  if (typeof sent === 'string') return refuse(sent);
  // Stands for the text message that an Android phone reads by itself.
  const retrievedCode = world.retrievesCodes ? sent.code : undefined;
  return Response.json({ verificationId: sent.id, retrievedCode });
}

function issueToken(world: World, person: Person): string {
  const token = randomBytes(32).toString('base64url');
  world.sessions.set(token, {
    personId: person.id,
    endsAt: nowOf(world) + TOKEN_LIFETIME_MS,
    isFromBeforeProfile: !person.profile,
  });
  return token;
}

function confirmCode(world: World, verificationId: string, code: string): Response {
  const [phoneNumber] =
    world.signInCodes.entries().find(([, { id }]) => id === verificationId) ?? [];
  if (!phoneNumber) return refuse('expired');
  const failure = checkCode(world, world.signInCodes, phoneNumber, code);
  if (failure) return refuse(failure);
  const person = findByPhone(world, phoneNumber) ?? createPerson(world, phoneNumber);
  return Response.json({ token: issueToken(world, person), phoneNumber });
}

function renewToken(world: World, token: string): Response {
  const person = findByToken(world, token);
  return person ? Response.json({ token: issueToken(world, person) }) : refuse('sessionEnded');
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

/**
 * Phone sign-in: "send-code" sends a text message and returns a verification id; "confirm"
 * exchanges that id and the code for a token, and "renew" a token for a new one.
 */
export function createSignInHandler(world: World): Handler {
  return async (request) => {
    const body: unknown = await request.json().catch(() => undefined);
    const { phoneNumber, verificationId, code, token } = Object(body) as Record<string, unknown>;
    switch (`${request.method} ${new URL(request.url).pathname}`) {
      case 'POST /sign-in/send-code':
        return requestCode(world, textIn(phoneNumber));
      case 'POST /sign-in/confirm':
        return confirmCode(world, textIn(verificationId), textIn(code));
      case 'POST /sign-in/renew':
        return renewToken(world, textIn(token));
      default:
        return new Response('Not found', { status: 404 });
    }
  };
}
