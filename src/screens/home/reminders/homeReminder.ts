export interface HomeReminder {
  /** Whether the reminder is due; a new promise for each evaluation. */
  show: Promise<boolean>;
  navigateToModal: () => void;
}

export const NOT_DUE = Promise.resolve(false);

const EVALUATIONS_PER_REMINDER = 3;

/** Due at every third count; otherwise advances it. Showing the reminder resets the count to 1. */
export async function isDueByCounter(
  read: () => Promise<number>,
  write: (count: number) => Promise<unknown>,
): Promise<boolean> {
  const count = await read();
  if (count % EVALUATIONS_PER_REMINDER === 0) return true;
  await write(count + 1);
  return false;
}
