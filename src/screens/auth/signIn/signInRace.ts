let completedSignIns = 0;
let lastAttempt: Promise<unknown> = Promise.resolve();

/**
 * An Android phone may retrieve the code while the customer types it. The returned function runs an
 * attempt after those already running, and drops it if a sign-in has gone through since this call.
 */
export function enterSignInRace() {
  const completedBefore = completedSignIns;
  return <Result extends { errorCode?: string }>(
    attempt: () => Promise<Result | undefined>,
  ): Promise<Result | undefined> => {
    const run = async () => {
      if (completedSignIns !== completedBefore) return undefined;
      const result = await attempt();
      if (!result?.errorCode) completedSignIns += 1;
      return result;
    };
    const outcome = lastAttempt.then(run, run);
    lastAttempt = outcome;
    return outcome;
  };
}
