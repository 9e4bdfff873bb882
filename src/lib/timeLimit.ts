/** `AbortSignal.timeout`, which phones lack. Without a limit, `fetch` may wait for ever. */
export function timeLimit(limitMs: number): AbortSignal {
  const request = new AbortController();
  setTimeout(() => request.abort(), limitMs);
  return request.signal;
}
