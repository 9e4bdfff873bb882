/** For messages that would contain a home address: they are written nowhere. */
const writeNothing = (_message: string, _source?: string): void => {};

export const logDebug = writeNothing;
export const logInfo = writeNothing;
export const logWarn = writeNothing;
export const logError = writeNothing;
