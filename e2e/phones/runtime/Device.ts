import type { RunningServer } from '../../../server/http/listen.ts';
import { ExpoEventEmitter } from './ExpoEventEmitter.ts';
import { type Realm, createRealm } from './realm.ts';
import { createTimers } from './timers.ts';
import { ViewTree } from './ViewTree.ts';

export interface SignInSession {
  token: string;
  phoneNumber: string;
}

export interface DeviceOptions {
  os: 'android' | 'ios';
  server: RunningServer;
  /** The phone's key-value storage; the app's writes end up here too. */
  storage: Map<string, string>;
  /** Who is signed in. */
  session?: SignInSession;
  launchLink?: string;
  /** How far the phone's clock is ahead. */
  clockErrorMs?: number;
  /** Whether the system's HTTP client repeats what has a body, as Android's does unless the app prevents it. */
  repeatsRequests?: boolean;
  /** Build settings, without the prefix TOVU_. */
  settings?: Record<string, string>;
  /** The file of the app's script, instead of the release bundle. */
  bundle?: string;
}

type Members = Record<string, unknown>;

/** Properties that callers test for, and that must not look like methods. */
const PROBED_PROPERTIES = new Set(['then', '__esModule', 'getConstants', '$$typeof']);

/** The native side of one phone. Each file of `fakes/` adds the modules of one subject to it. */
export class Device {
  readonly options: DeviceOptions;
  readonly isIos: boolean;
  /** The global object of the app's JavaScript thread. */
  readonly realm: Realm = createRealm(() => this.options.clockErrorMs ?? 0);
  readonly timers = createTimers((error) => this.reportProblem(error));
  readonly views = new ViewTree(this);
  readonly nativeModules: Record<string, object> = {};
  readonly expoModules: Record<string, ExpoEventEmitter> = {};
  /** The app's modules that native code calls, by name. */
  readonly callableModules = new Map<string, () => unknown>();
  /** Exceptions, console errors and warnings; any of them fails the journey. */
  readonly problems: string[] = [];
  /** Opens a native sheet, such as a wallet's, and returns what closes it; nothing if it is lost. */
  presentNatively: (name: string) => (() => void) | undefined = () => () => {};
  private readonly calls: { method: string; args: unknown[] }[] = [];

  constructor(options: DeviceOptions) {
    this.options = options;
    this.isIos = options.os === 'ios';
  }

  /** Adds a React Native module. A method that `members` lacks is recorded and resolves to null. */
  addNativeModule(name: string, members: Members = {}, constants?: Members): void {
    if (constants) Object.assign(members, constants, { getConstants: () => constants });
    const isMethod = (key: string) => !PROBED_PROPERTIES.has(key);
    this.nativeModules[name] = this.withRecordedMethods(name, members, isMethod);
  }

  /** Adds an Expo module, and returns it to `emit` on. Missing `…Async` methods are recorded. */
  addExpoModule(name: string, members: Members = {}): ExpoEventEmitter {
    const module = Object.assign(new ExpoEventEmitter(), members);
    const isMethod = (key: string) => key.endsWith('Async');
    return (this.expoModules[name] = this.withRecordedMethods(name, module, isMethod));
  }

  /** A method whose calls `callsTo` lists. */
  recorded(method: string, result: unknown = Promise.resolve(null)) {
    return (...args: unknown[]) => {
      this.calls.push({ method, args });
      return result;
    };
  }

  /** The arguments of each call to a recorded method, such as "ExpoHaptics.selectionAsync". */
  callsTo(method: string): unknown[][] {
    return this.calls.filter((call) => call.method === method).map(({ args }) => args);
  }

  /** Sends an event to the app's `NativeEventEmitter` listeners. */
  emit(event: string, payload?: unknown): void {
    const emitter = this.callableModules.get('RCTDeviceEventEmitter')?.() as ExpoEventEmitter;
    emitter.emit(event, payload);
  }

  /**
   * Lets the result of `work` reach the app in a task of its own, as native code does, and never once
   * the system has ended the app.
   */
  async deliver<Result>(work: Promise<Result>): Promise<Result> {
    await Promise.allSettled([work]);
    await new Promise((resolve) => void this.timers.setTimeout(resolve));
    return work;
  }

  reportProblem(problem: unknown): void {
    this.problems.push((problem as Partial<Error> | undefined)?.stack ?? String(problem));
  }

  private withRecordedMethods<T extends object>(
    name: string,
    module: T,
    isMethod: (key: string) => boolean,
  ): T {
    return new Proxy(module, {
      get: (target, key) =>
        typeof key === 'string' && !(key in target) && isMethod(key)
          ? this.recorded(`${name}.${key}`)
          : Reflect.get(target, key),
    });
  }
}
