/** Everything the outside world remembers, in memory, seeded the same way at each start. */
export interface World {
  startedAt: number;
}

export function createWorld(): World {
  return { startedAt: Date.now() };
}
