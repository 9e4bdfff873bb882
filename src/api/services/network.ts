import { CombinedGraphQLErrors, ServerError } from '@apollo/client';
import { NetworkCheckDocument } from '../operations.generated';
import { runQuery } from './run';

const CHECK_INTERVAL_MS = 10_000;

/** An error in the response also shows that there is a network. */
const isServerReachable = (): Promise<boolean> =>
  runQuery(NetworkCheckDocument, {}).then(
    () => true,
    (error) => ServerError.is(error) || CombinedGraphQLErrors.is(error),
  );

/**
 * Calls `listener` when the server can be reached again: not every phone reports the end of a tunnel.
 * Returns the function that stops it.
 */
export function watchServer(listener: () => void): () => void {
  let wasReachable = true;
  const check = async () => {
    const isReachable = await isServerReachable();
    if (isReachable && !wasReachable) listener();
    wasReachable = isReachable;
  };
  const timer = setInterval(() => void check(), CHECK_INTERVAL_MS);
  return () => clearInterval(timer);
}
