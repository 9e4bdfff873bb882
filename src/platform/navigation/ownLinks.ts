import { buildSettings } from '../buildSettings';

const { APP_SCHEME } = buildSettings;

/** What the app's own links begin with; nothing does when a build names no scheme. */
export const DEFAULT_PREFIX = APP_SCHEME && `${APP_SCHEME}://`;

/** Whether a link leads back into the app. */
export const isOwnLink = (link: string): boolean =>
  DEFAULT_PREFIX !== '' && link.startsWith(DEFAULT_PREFIX);
