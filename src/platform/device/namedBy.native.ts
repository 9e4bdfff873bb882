/** Such a link has no name on a phone, whose screen reader stops at each part of it instead. */
export const namedBy = (..._ids: string[]): object => ({});
