import { isEqual } from './keepUnchanged';

/** More than the lists that hold one record at a time; older copies are forgotten. */
const MAX_COPIES = 8;

/** A linked list: an array for each product would slow a large catalogue down. */
interface Copy {
  fields: object;
  copy: object;
  older?: Copy;
}

const newestCopies = new WeakMap<object, Copy>();

/**
 * `{ ...record, ...fields }`, and the same object again for equal fields. Lists that add something to
 * their products use it, so that a refresh renders only the cards of products that have changed.
 */
export function extendRecord<Base extends object, Fields extends object>(
  record: Base,
  fields: Fields,
): Base & Fields {
  const newest = newestCopies.get(record);
  let count = 1;
  for (let entry = newest; entry; entry = entry.older) {
    if (isEqual(entry.fields, fields)) return entry.copy as Base & Fields;
    count += 1;
    if (count === MAX_COPIES) entry.older = undefined;
  }
  const copy = { ...record, ...fields };
  newestCopies.set(record, { fields, copy, older: newest });
  return copy;
}
