import type { Realm } from './realm.ts';

/** A handle to a value that native code holds; each thread unpacks its own copy. */
export type Serializable = object;
type Unpack = (realm: Realm) => unknown;

const unpackers = new WeakMap<Serializable, Unpack>();

export function serializable(unpackIn: Unpack): Serializable {
  const handle = {};
  unpackers.set(handle, unpackIn);
  return handle;
}

/** A serializable that keeps its identity: each thread unpacks it once. */
export function retained(unpackIn: Unpack): Serializable {
  const copies = new Map<Realm, unknown>();
  return serializable((realm) => {
    if (!copies.has(realm)) copies.set(realm, unpackIn(realm));
    return copies.get(realm);
  });
}

const isSerializable = (value: unknown) => unpackers.has(value as Serializable);

export function unpack(value: unknown, realm: Realm): unknown {
  const unpackIn = unpackers.get(value as Serializable);
  return unpackIn ? unpackIn(realm) : value;
}

// Copies are made with the realm's own constructors: the library checks their prototypes.

export const unpackItems = (items: Iterable<unknown>, realm: Realm) =>
  realm.Array.from(items, (item) => unpack(item, realm));

export const unpackFields = (fields: object, realm: Realm) =>
  realm.Object.fromEntries(
    Object.entries(fields).map(([key, value]) => [key, unpack(value, realm)]),
  );

/** Serializes an array, an object or a primitive whose members are serializables already. */
export function serialize(value: unknown): Serializable {
  if (Array.isArray(value)) return serializable((realm) => unpackItems(value, realm));
  if (!value || typeof value !== 'object') return serializable(() => value);
  return isSerializable(value) ? value : serializable((realm) => unpackFields(value, realm));
}
