type Ask = () => Promise<unknown>;

/**
 * The requests without a response: the last one has failed, or is still under way. "said" is a failure
 * that the customer sees, with a button to ask again.
 */
type State = 'failed' | 'under way' | 'said';

const unanswered = new Map<Ask, State>();

export const noteUnanswered = (ask: Ask, state: State) => void unanswered.set(ask, state);
export const noteAnswered = (ask: Ask) => void unanswered.delete(ask);

/**
 * Sends again what has failed. What is under way may just be slow, and a text that comes and goes
 * cannot be read, so `isAll` is for when the network has changed, and for when the customer asks.
 */
export const askAgain = ({ isAll = false } = {}): Promise<unknown>[] =>
  [...unanswered].flatMap(([ask, state]) => (isAll || state === 'failed' ? ask() : []));
