import type { Device } from '../../runtime/Device.ts';
import { type Realm, createRealm } from '../../runtime/realm.ts';
import {
  type Serializable,
  retained,
  serializable,
  serialize,
  unpack,
  unpackFields,
  unpackItems,
} from '../../runtime/serializables.ts';
import { FRAME_MS } from '../../runtime/timers.ts';

type AnyFunction = (...args: unknown[]) => unknown;

const UI_RUNTIME_KIND = 2;
const UI_SERIALIZERS = [
  '',
  'String',
  'Number',
  'Boolean',
  'BigInt',
  'Undefined',
  'Array',
  'Object',
  'HostObject',
  'Map',
  'Set',
  'Worklet',
];

const doNothing = () => {};
const byReference = (value: unknown) => serializable(() => value);

/** Calls one of the unpackers that the library installs on each thread. */
const callIn = (realm: Realm, name: string, ...args: unknown[]) =>
  (realm[name] as AnyFunction)(...args);

/**
 * The UI thread. As on a phone, a worklet runs in a second realm, from its source text and a copy
 * of its closure, so that calling a plain function in it throws.
 */
export default function fakeWorklets(device: Device): void {
  const { realm: js, timers } = device;
  const ui = createRealm();
  /** The JavaScript thread's functions, by the stand-ins that the UI thread holds for them. */
  const remoteFunctions = new WeakMap<object, AnyFunction>();
  const runOnUi = (worklet: Serializable) => (unpack(worklet, ui) as AnyFunction)();
  const runOnUiSync = (worklet: Serializable) => unpack(runOnUi(worklet), js);

  const members: Record<PropertyKey, unknown> = {
    ...synchronizables(js),
    loadUnpackersWithCode(...parts: string[]) {
      // Each unpacker comes as its code, its file name and its source map.
      for (let i = 0; i < parts.length; i += 3) ui.eval(`(${parts[i]})`)();
    },
    createSerializableNull: () => byReference(null),
    createSerializableArray: serialize,
    createSerializableLEGACY: serialize,
    createSerializableObject: (fields: object, isRetained: boolean) =>
      (isRetained ? retained : serializable)((realm) => unpackFields(fields, realm)),
    createSerializableSet: (items: unknown[]) =>
      serializable((realm) => new realm.Set(unpackItems(items, realm))),
    createSerializableMap: (keys: unknown[], values: unknown[]) =>
      serializable(
        (realm) =>
          new realm.Map(keys.map((key, i) => [unpack(key, realm), unpack(values[i], realm)])),
      ),
    createSerializableRegExp: (pattern: string, flags: string) =>
      serializable((realm) => new realm.RegExp(pattern, flags)),
    createSerializableWorklet: (worklet: object) =>
      retained((realm) => callIn(realm, '__valueUnpacker', unpackFields(worklet, realm))),
    createSerializableNonWorkletFunction: (original: AnyFunction, name: string) =>
      retained((realm) => {
        if (realm === js) return original;
        const standIn = callIn(realm, '__remoteFunctionUnpacker', name) as object;
        remoteFunctions.set(standIn, original);
        return standIn;
      }),
    createShareable(_runtimeId: number, initial: unknown, _isSync: boolean, decorator: unknown) {
      const handle: Serializable = retained((realm) =>
        realm === js
          ? handle
          : callIn(realm, '__shareableHostUnpacker', ...unpackItems([initial, decorator], realm)),
      );
      return handle;
    },
    scheduleOnUI: (jobs: Serializable, args: Serializable) =>
      timers.setTimeout(() => {
        const argsOfJobs = unpack(args, ui) as unknown[][];
        (unpack(jobs, ui) as AnyFunction[]).forEach((job, i) => job(...(argsOfJobs[i] ?? [])));
      }),
    scheduleOnRuntimeWithId: (_runtimeId: number, worklet: Serializable) =>
      timers.setTimeout(() => runOnUi(worklet)),
    runOnUISync: runOnUiSync,
    runOnRuntimeSyncWithId: (_runtimeId: number, worklet: Serializable) => runOnUiSync(worklet),
    scheduleOnRN: (callback: AnyFunction, args?: Serializable) =>
      timers.setTimeout(() => {
        const original = remoteFunctions.get(callback) ?? callback;
        original(...((unpack(args, js) as unknown[] | undefined) ?? []));
      }),
    reportFatalErrorOnJS: (message: string) => device.reportProblem(`UI thread: ${message}`),
    getStaticFeatureFlag: () => false,
  };
  const moduleProxy = new Proxy(members, {
    get: (target, key) =>
      target[key] ?? (String(key).startsWith('createSerializable') ? byReference : doNothing),
  });

  device.addNativeModule('WorkletsModule', {
    // The library skips its own set-up if the proxy is there before this call.
    installTurboModule: () => Boolean((js.__workletsModuleProxy = moduleProxy)),
    start: () => true,
  });
  Object.assign(ui, uiGlobals(device), { global: ui, __workletsModuleProxy: moduleProxy });
}

/** Values that both threads read and write synchronously. */
function synchronizables(js: Realm) {
  const cells = new WeakMap<object, { value: unknown }>();
  const get = (handle: object) => unpack(cells.get(handle)?.value, js);
  const set = (handle: object, value: unknown) =>
    void Object.assign(cells.get(handle) ?? {}, { value });
  return {
    createSynchronizable(value: unknown, isFixed: boolean) {
      const cell = { value };
      const handle: Serializable = retained((realm) => {
        if (realm === js) return handle;
        const uiHandle = {};
        cells.set(uiHandle, cell);
        return callIn(realm, '__synchronizableUnpacker', uiHandle, isFixed);
      });
      cells.set(handle, cell);
      return handle;
    },
    synchronizableGetDirty: get,
    synchronizableGetBlocking: get,
    synchronizableSetDirty: set,
    synchronizableSetBlocking: set,
  };
}

/** What the native halves of Worklets and Reanimated define on the UI thread. */
function uiGlobals({ timers }: Device) {
  return {
    ...Object.fromEntries(UI_SERIALIZERS.map((kind) => [`_createSerializable${kind}`, serialize])),
    _createSerializableNull: () => byReference(null),
    _WORKLET: true,
    __DEV__: false,
    __RUNTIME_KIND: UI_RUNTIME_KIND,
    __RUNTIME_NAME: 'UI',
    performance: { now: Date.now },
    _getAnimationTimestamp: Date.now,
    _toString: String,
    __nativeRequestAnimationFrame: (onFrame: (time: number) => void) =>
      timers.setTimeout(() => onFrame(Date.now()), FRAME_MS),
    __drainMicrotasks: doNothing,
    _dispatchCommand: doNothing,
    _maybeFlushUIUpdatesQueue: doNothing,
    _notifyAboutEnd: doNothing,
    _notifyAboutProgress: doNothing,
    _updateProps: doNothing,
  };
}
