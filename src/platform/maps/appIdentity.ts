/** What lets a key for places be restricted to this app; a page is known by its origin. */
export const appIdentity: Record<string, string> = {};
