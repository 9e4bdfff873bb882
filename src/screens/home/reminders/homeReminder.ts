export interface HomeReminder {
  /** Whether the reminder is due; a new promise for each evaluation. */
  show: Promise<boolean>;
  navigateToModal: () => void;
}

export const NOT_DUE = Promise.resolve(false);

const STARTS_PER_REMINDER = 3;

/**
 * The check of a reminder that is due at every third start of the app. However often it runs, a start
 * counts once, so that a reminder whose count was reset to 1 leaves the customer alone for two starts.
 */
export function createStartCheck(
  read: () => Promise<number>,
  write: (count: number) => Promise<unknown>,
): () => Promise<boolean> {
  const isDueAt = (count: number) => count % STARTS_PER_REMINDER === 0;
  const countStart = async () => {
    const count = await read();
    if (!isDueAt(count)) await write(count + 1);
    return isDueAt(count);
  };
  let isDueAtStart: Promise<boolean> | undefined;
  return async () => {
    isDueAtStart ??= countStart();
    // Read again: the reminder may have been shown since.
    return (await isDueAtStart) && isDueAt(await read());
  };
}
