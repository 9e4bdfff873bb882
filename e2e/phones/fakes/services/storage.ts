import type { Device } from '../../runtime/Device.ts';

type Done = (error: null, result?: unknown) => void;

export default function fakeStorage(device: Device): void {
  const { storage } = device.options;
  device.addNativeModule('RNCAsyncStorage', {
    multiGet: (keys: string[], done: Done) =>
      done(
        null,
        keys.map((key) => [key, storage.get(key) ?? null]),
      ),
    multiSet: (entries: [string, string][], done: Done) => {
      for (const [key, value] of entries) storage.set(key, value);
      done(null);
    },
    multiRemove: (keys: string[], done: Done) => {
      for (const key of keys) storage.delete(key);
      done(null);
    },
    clear: (done: Done) => {
      storage.clear();
      done(null);
    },
  });
}
