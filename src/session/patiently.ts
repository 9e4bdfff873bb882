/** How long the start of the app waits for one answer. */
const PATIENCE = 5000;

/** The answer, or nothing when it takes too long: who waits goes on, and so does the request. */
export function patiently<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  const patience = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE, undefined));
  return Promise.race([answer, patience]);
}
