/** Display names, passed to messages as their `appName` argument. */
export const APP_NAME = 'Tovu';
export const PLUS_ASSORTMENT_APP_NAME = 'SuperTovu';
