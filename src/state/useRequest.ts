import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { isInFront } from '@/platform/navigation/closingScreens';
import { getState, isDropped } from './access';
import { selectUserId } from './user/userSelectors';

interface RequestOptions<Result> {
  onDone?: (result: Result) => void;
  onError?: (error: unknown) => void;
  /**
   * Called in place of the two, without a result after a failure, once the customer has left the
   * screen: to put right what the server did.
   */
  onLeft?: (result?: Result) => void;
  /** For a choice from a list: the last press counts, instead of the first. */
  latestWins?: boolean;
}

/**
 * What a press asks for: `const [save, isSaving] = useRequest(saveAddress, { onDone, onError })`.
 *
 * The request is sent once at a time and always runs to its end, but `onDone` and `onError` are
 * called only while this screen is in front and the same customer is signed in. So they may
 * navigate, show a notice and write to the store.
 */
export function useRequest<Args extends unknown[], Result>(
  request: (...args: Args) => Promise<Result>,
  { onDone, onError, onLeft, latestWins = false }: RequestOptions<Result> = {},
): [send: (...args: Args) => void, isRunning: boolean] {
  const navigation = useNavigation();
  // A ref as well as state: two taps can arrive before the next render.
  const running = useRef<Promise<Result>>(undefined);
  const [isRunning, setIsRunning] = useState(false);

  const send = (...args: Args) => {
    if ((running.current && !latestWins) || !isInFront(navigation)) return;
    const customerId = selectUserId(getState());
    const own = request(...args);
    const settle =
      <Outcome>(report?: (outcome: Outcome) => void, reportLeft?: (outcome: Outcome) => void) =>
      (outcome: Outcome) => {
        if (running.current !== own) return;
        running.current = undefined;
        setIsRunning(false);
        // A guest may have signed in by this very request.
        const isSameCustomer = !customerId || selectUserId(getState()) === customerId;
        if (!isSameCustomer || isDropped(outcome)) return;
        (isInFront(navigation) ? report : reportLeft)?.(outcome);
      };
    running.current = own;
    setIsRunning(true);
    // oxlint-disable-next-line app/no-step-after-response -- the one place that checks who is there
    own.then(
      settle(onDone, onLeft),
      settle(onError, () => onLeft?.()),
    );
  };
  return [send, isRunning];
}
