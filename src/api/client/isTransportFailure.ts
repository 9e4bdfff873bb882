import { CombinedGraphQLErrors, ServerError } from '@apollo/client';

/** Whether a failed request got no verdict from the server, which may still have carried it out. */
export const isTransportFailure = (error: unknown): boolean =>
  ServerError.is(error) ? error.statusCode >= 500 : !CombinedGraphQLErrors.is(error);
