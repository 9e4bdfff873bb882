import { parsePath } from '@/navigation/linkPaths';
import { DEFAULT_PREFIX } from '@/platform/navigation/ownLinks';
import { getState } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { redactedLink } from '@/state/log/redact';
import { selectIsLoggedIn, selectIsTovuPlusV1Enabled } from '@/state/session/sessionSelectors';

const isReplayed = (path: string) => path.includes('redirected');

export const getIsLoginPath = (path: string) =>
  path.startsWith('login') && selectIsLoggedIn(getState());
export const getIsWidgetsPathToBeRedirected = (path: string) =>
  path.startsWith('widgets') && !isReplayed(path);
export const getIsCartOtpPath = (path: string) => path.startsWith('cart-otp') && !isReplayed(path);
export const getIsAssortmentBottomSheetPath = (path: string) =>
  path.startsWith('assortment-selection');

/** The screen opens at once and follows the link itself, when it can. */
const carriedTo = (screen: string) => (path: string) =>
  `${screen}?initialUrl=${encodeURIComponent(DEFAULT_PREFIX + path)}`;

interface Rewrite {
  applies: (path: string) => boolean;
  rewrite: (path: string) => string;
  report: string;
}

/** What cannot be served now leads elsewhere first. Each works on the result of those before it. */
const rewrites: Rewrite[] = [
  {
    applies: () => !selectHubId(getState()),
    rewrite: carriedTo('intro'),
    report: 'No hubId found. Deep link will be redirected to:',
  },
  {
    applies: getIsLoginPath,
    rewrite: (path) => path.replace('login', 'profile'),
    report: 'User is logged in for this deep link and will be redirected to:',
  },
  {
    applies: getIsWidgetsPathToBeRedirected,
    rewrite: carriedTo('home'),
    report: 'Widgets route. Deep link will be redirected to:',
  },
  {
    applies: getIsCartOtpPath,
    rewrite: carriedTo('cart'),
    report: "Redirecting 'cart-otp' to 'cart'. Next path:",
  },
];

/** The screens that a link opens, from its path and parameters; none when it is not served. */
export const getStateFromPath: typeof parsePath = (path, config) => {
  LOG.info(`Incoming deep link path: ${redactedLink(path)}`);
  const servedPath = rewrites.reduce((current, { applies, rewrite, report }) => {
    if (!applies(current)) return current;
    const next = rewrite(current);
    LOG.info(`${report} ${redactedLink(next)}`);
    return next;
  }, path);
  if (getIsAssortmentBottomSheetPath(servedPath) && !selectIsTovuPlusV1Enabled(getState())) return;
  return parsePath(servedPath, config);
};
