const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * A copy of a GraphQL result without its `__typename` fields, down to the first record that has one
 * on each path: what lies inside such a record is taken over as it is.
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
