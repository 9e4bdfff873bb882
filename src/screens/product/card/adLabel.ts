/** The tag of sponsored cards and campaigns, the same in every language. */
export const AD_LABEL = 'Ad';
