type Ask = () => Promise<unknown>;

/** The polls and schedules whose last request has failed, by how to send it again. */
const failed = new Set<Ask>();

export const noteFailure = (ask: Ask) => void failed.add(ask);
export const forgetFailure = (ask: Ask) => void failed.delete(ask);
export const askAgain = (): Promise<unknown>[] => [...failed].map((ask) => ask());
