type Ask = () => Promise<unknown>;

/** The polls without a response: their last request has failed, or is still under way. */
const unanswered = new Map<Ask, 'failed' | 'under way'>();

export const noteUnanswered = (ask: Ask, state: 'failed' | 'under way') =>
  void unanswered.set(ask, state);
export const noteAnswered = (ask: Ask) => void unanswered.delete(ask);

/**
 * Sends again what has failed. What is under way may just be slow, so `isAll` is for when it is lost,
 * because the network has changed, and for when the customer asks.
 */
export const askAgain = ({ isAll = false } = {}): Promise<unknown>[] =>
  [...unanswered].flatMap(([ask, state]) => (isAll || state === 'failed' ? ask() : []));
