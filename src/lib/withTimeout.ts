const DEFAULT_TIMEOUT_MS = 5000;

/** Resolves to undefined when `promise` takes too long; the work behind it is not cancelled. */
export function withTimeout<Result>(
  promise: Promise<Result>,
  timeoutMs = DEFAULT_TIMEOUT_MS,
): Promise<Result | undefined> {
  const timeout = new Promise<undefined>((resolve) => setTimeout(resolve, timeoutMs, undefined));
  return Promise.race([promise, timeout]);
}
