/** How long a test waits for what it expects: a request takes seconds on a busy machine. */
export const WAIT_MS = 30_000;
