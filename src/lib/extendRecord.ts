import { isEqual } from './keepUnchanged';

/** More than the lists that hold one record at a time; older copies are forgotten. */
const MAX_COPIES = 8;

interface Copy {
  fields: object;
  copy: object;
}

const copiesOf = new WeakMap<object, Copy[]>();

/**
 * `{ ...record, ...fields }`, and the same object again for equal fields. Lists that add something to
 * their products use it, so that a refresh renders only the cards of products that have changed.
 */
export function extendRecord<Base extends object, Fields extends object>(
  record: Base,
  fields: Fields,
): Base & Fields {
  const copies = copiesOf.get(record) ?? [];
  const known = copies.find((entry) => isEqual(entry.fields, fields));
  const copy = known?.copy ?? { ...record, ...fields };
  if (!known) copiesOf.set(record, [{ fields, copy }, ...copies.slice(0, MAX_COPIES - 1)]);
  return copy as Base & Fields;
}
