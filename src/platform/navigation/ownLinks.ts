import { buildSettings } from '../buildSettings';

const { APP_SCHEME } = buildSettings;

/** The prefix of the app's own links; empty when the build has no scheme. */
export const DEFAULT_PREFIX = APP_SCHEME && `${APP_SCHEME}://`;

/** Whether a link leads back into the app. */
export const isOwnLink = (link: string): boolean =>
  DEFAULT_PREFIX !== '' && link.startsWith(DEFAULT_PREFIX);

const SAFE_SCHEMES = new RegExp(`^(https?|mailto|tel|${APP_SCHEME}):`, 'i');

/** Whether a link from outside may be handed to the system. */
export const isSafeLink = (link: string): boolean => SAFE_SCHEMES.test(link);
