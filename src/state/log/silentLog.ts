/** No-op loggers for the address screens, whose messages would contain home addresses. */
const writeNothing = (_message: string, _source?: string): void => {};

export const logDebug = writeNothing;
export const logInfo = writeNothing;
export const logWarn = writeNothing;
export const logError = writeNothing;
