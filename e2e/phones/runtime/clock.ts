import { setTimeout as sleepInRealTime } from 'node:timers/promises';

type Callback = (...args: unknown[]) => void;

interface Timer {
  dueAt: number;
  run: () => void;
}

/** In the order in which they were started. */
const timers = new Set<Timer>();
/** Encryptions under way, which Node does on other threads. */
let encryptionCount = 0;
let isSimulated = false;
let now = 0;
let sleeperCount = 0;
let isRunning = false;

const realNow = Date.now;
const readTime = () => (isSimulated ? now : realNow());

/** A `Date` that reads this clock, or one that is wrong, for a global object of its own. */
export const dateByClock = (RealDate: DateConstructor, errorMs = () => 0) =>
  class Date extends RealDate {
    constructor(...args: unknown[]) {
      super(...((args.length ? args : [readTime() + errorMs()]) as [number]));
    }

    static override now(): number {
      return readTime() + errorMs();
    }
  };

/** As in Node, no timer is due at once. */
const delayOf = (delayMs = 0) => (delayMs >= 1 ? Math.trunc(delayMs) : 1);

function startTimer(run: () => void, delayMs?: number): Timer {
  const timer = { dueAt: now + delayOf(delayMs), run };
  timers.add(timer);
  return timer;
}

function simulateTimeout(callback: Callback, delayMs?: number, ...args: unknown[]): Timer {
  return startTimer(() => callback(...args), delayMs);
}

function simulateInterval(callback: Callback, delayMs?: number, ...args: unknown[]): Timer {
  const timer = startTimer(() => {
    timer.dueAt = now + delayOf(delayMs);
    timers.add(timer);
    callback(...args);
  }, delayMs);
  return timer;
}

/**
 * Replaces this process's `Date` and timers. From then on time passes only in `sleep`, and jumps to
 * whatever is due next. Called again, it sets another time and forgets all timers.
 */
export function simulateTime(startAt: number): void {
  timers.clear();
  sleeperCount = 0;
  now = startAt;
  if (isSimulated) return;
  isSimulated = true;
  const stopTimer = (timer: Timer) => void timers.delete(timer);
  Object.assign(globalThis, {
    Date: dateByClock(Date),
    setTimeout: simulateTimeout,
    setInterval: simulateInterval,
    clearTimeout: stopTimer,
    clearInterval: stopTimer,
  });
  countEncryptions();
}

/** The app encrypts cards, and the server decrypts them. */
function countEncryptions(): void {
  const { constructor: _, ...methods } = Object.getOwnPropertyDescriptors(SubtleCrypto.prototype);
  for (const [name, { value: method }] of Object.entries(methods)) {
    if (typeof method !== 'function') continue;
    const counted = async function (this: SubtleCrypto, ...args: unknown[]) {
      encryptionCount += 1;
      try {
        return await method.apply(this, args);
      } finally {
        encryptionCount -= 1;
      }
    };
    Object.assign(SubtleCrypto.prototype, { [name]: counted });
  }
}

/**
 * Lets everything finish that waits for no timer, however long the machine takes: promises do so
 * within one turn of the event loop, the server's responses included.
 */
async function settle(): Promise<void> {
  do await new Promise((resolve) => setImmediate(resolve));
  while (encryptionCount);
}

/** Runs one timer after the other while anybody sleeps. */
async function runUntilAwake(): Promise<void> {
  if (isRunning) return;
  isRunning = true;
  await settle();
  while (sleeperCount) {
    let next: Timer | undefined;
    for (const timer of timers) if (!next || timer.dueAt < next.dueAt) next = timer;
    if (!next) break;
    timers.delete(next);
    now = next.dueAt;
    next.run();
    await settle();
  }
  isRunning = false;
}

export const isTimeSimulated = () => isSimulated;

/** Waits in simulated time, or in real time where none is simulated. */
export async function sleep(delayMs = 0): Promise<void> {
  if (!isSimulated) return sleepInRealTime(delayMs);
  sleeperCount += 1;
  const awake = new Promise<void>((resolve) => {
    startTimer(() => {
      sleeperCount -= 1;
      resolve();
    }, delayMs);
  });
  void runUntilAwake();
  return awake;
}
