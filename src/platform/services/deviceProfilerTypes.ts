/** Hands over the session identifier and a status, of which "Okay" means success. */
export type ProfilerCallback = (sessionId: string, status: string) => void;
