import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import { LOG } from '@/state/log/logger';
import { redactedJson, redactedMessage } from '@/state/log/redact';

/** Logs each request and its response in development. */
export const requestLoggerLink = new ApolloLink((operation, forward) => {
  const { operationName, variables } = operation;
  LOG.debug(`${operationName} sent ${redactedJson(variables)}`);
  return forward(operation).pipe(
    tap((response) => {
      const json = redactedJson(shortened(response));
      LOG.debug(
        `${operationName} received ${response.errors ? redactedMessage(json, variables) : json}`,
      );
    }),
  );
});

/** The first entries of each list: a catalogue is too long to read and too slow to print. */
function shortened(value: unknown): unknown {
  if (Array.isArray(value)) return value.slice(0, 3).map(shortened);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, shortened(entry)]));
}
