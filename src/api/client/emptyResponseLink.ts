import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import { ruleOf } from './operationRules';

class EmptyResponseError extends Error {}

const read = (data: unknown, path: string): unknown =>
  path
    .split('.')
    .reduce<unknown>((value, field) => (value as Record<string, unknown> | null)?.[field], data);

/** Whether a value has null in every field, however deep. */
const isBlank = (value: unknown): boolean => {
  if (value === null || typeof value !== 'object') return value == null;
  if (Array.isArray(value)) return value.every(isBlank);
  return Object.entries(value).every(([field, inner]) => field === '__typename' || isBlank(inner));
};

/** Such entries do not say what there is. A single record may truly hold nothing. */
const isBlankList = (value: unknown): boolean =>
  Array.isArray(value) && value.length > 0 && isBlank(value);

/**
 * Fails a request whose response holds nothing where there must be something: nobody knows then what
 * the server has, or did. The request is sent again, and what the app had before stays.
 */
export const emptyResponseLink = new ApolloLink((operation, forward) => {
  const { mustHave, isNeverEmpty } = ruleOf(operation.operationName);
  return forward(operation).pipe(
    tap(({ data, errors }) => {
      if (errors?.length) return;
      if (!data) throw new EmptyResponseError('The response has no data');
      const isMissing = (value: unknown) =>
        isNeverEmpty ? isBlank(value) : value == null || isBlankList(value);
      const missing =
        mustHave.find((path) => isMissing(read(data, path))) ??
        Object.keys(data).find((field) => isBlankList(read(data, field)));
      if (missing) throw new EmptyResponseError(`The response has no ${missing}`);
    }),
  );
});
