/**
 * What every request for a remote picture carries. A browser names WebP by itself; a header of our
 * own would make each picture load through a script, past the browser's cache and lazy loading.
 */
export const IMAGE_REQUEST: { headers?: Record<string, string> } = {};
