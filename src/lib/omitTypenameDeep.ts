import { isRecord } from './keepUnchanged';

/**
 * Copies a GraphQL result without `__typename`. Recursion stops at the first object on each path
 * that has one: objects nested in it keep theirs.
 */
export function omitTypenameDeep<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(omitTypenameDeep) as Value;
  if (!isRecord(value)) return value;
  if ('__typename' in value) {
    const { __typename, ...rest } = value;
    return rest as Value;
  }
  const members = Object.entries(value).map(([name, member]) => [name, omitTypenameDeep(member)]);
  return Object.fromEntries(members) as Value;
}
