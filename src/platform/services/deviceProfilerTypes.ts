/** A `status` of "Okay" means success. */
export type ProfilerCallback = (sessionId: string, status: string) => void;
