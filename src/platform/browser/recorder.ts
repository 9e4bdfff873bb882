/** One call that the app made to an outside SDK. */
export interface RecordedCall {
  service: string;
  operation: string;
  args: unknown[];
}

const MAX_CALLS = 2000;
const calls: RecordedCall[] = [];

/** Records a call to an SDK that does not run in the browser; keeps the last `MAX_CALLS`. */
export function recordCall(service: string, operation: string, ...args: unknown[]): void {
  calls.push({ service, operation, args });
  if (calls.length > MAX_CALLS) calls.shift();
}

export function recordedCalls(service?: string): RecordedCall[] {
  return service ? calls.filter((call) => call.service === service) : [...calls];
}

export function clearRecordedCalls(): void {
  calls.length = 0;
}

// Journeys in a browser read the list from the page.
Object.assign(globalThis, { tovuRecordedCalls: recordedCalls });
