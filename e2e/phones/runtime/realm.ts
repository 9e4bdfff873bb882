import vm from 'node:vm';
import { dateByClock } from './clock.ts';

/** The global object of a JavaScript runtime on the phone. */
export type Realm = Pick<
  typeof globalThis,
  'Array' | 'Map' | 'Object' | 'RegExp' | 'Set' | 'eval'
> &
  Record<string, unknown>;

/** Leaves what Hermes has: nothing of a browser or of Node, and only part of V8's built-ins. */
const LIKE_HERMES = `
  delete Array.prototype.toSorted;
  delete Array.fromAsync;
  delete RegExp.escape;
  for (const name of ['console', 'DisposableStack', 'AsyncDisposableStack', 'Temporal', 'WebAssembly'])
    delete globalThis[name];
  for (const name of Object.getOwnPropertyNames(Intl))
    if (!['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'].includes(name))
      delete Intl[name];
  globalThis.HermesInternal = {
    hasPromise: () => true,
    enqueueJob: (job) => void Promise.resolve().then(job),
    enablePromiseRejectionTracker() {},
    getRuntimeProperties: () => ({}),
  };`;

export function createRealm(clockErrorMs?: () => number): Realm {
  const realm = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  vm.runInContext(LIKE_HERMES, realm);
  Object.assign(realm, { TextEncoder, TextDecoder, atob, btoa });
  realm.Date = dateByClock(realm.Date as DateConstructor, clockErrorMs);
  (realm.Math as Math).random = Math.random;
  return realm as Realm;
}
