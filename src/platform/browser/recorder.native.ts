/** Only the browser and tests read recorded calls; a phone would keep customer data for nothing. */
export function recordCall(_service: string, _operation: string, ..._args: unknown[]): void {}
