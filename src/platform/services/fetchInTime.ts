/** Long enough for a slow network; on one that has died, a request may never end by itself. */
const TIMEOUT_MS = 15_000;

/** `fetch`, which also fails when `read` has not read the response in time. */
export function fetchInTime<Result>(
  url: string,
  init: RequestInit,
  read: (response: Response) => Promise<Result>,
): Promise<Result> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIMEOUT_MS);
  return fetch(url, { ...init, signal: abort.signal })
    .then(read)
    .finally(() => clearTimeout(timer));
}
