const ONE_HOUR = 3_600_000;

/** Whether an auction held at that time must be held again; one never held cannot expire. */
export const isSponsoredProductsCacheExpired = (timestamp?: number): boolean =>
  Boolean(timestamp) && Date.now() - Number(timestamp) > ONE_HOUR;
