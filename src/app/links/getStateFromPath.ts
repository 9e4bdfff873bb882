import { selectIsPaying } from '@/checkout/state/derivedSelectors';
import { parsePath } from '@/navigation/linkPaths';
import { isRouteOpen } from '@/platform/navigation/navigationRef';
import { DEFAULT_PREFIX } from '@/platform/navigation/ownLinks';
import { getState } from '@/state/access';
import { selectHubId, selectIsOtherAssortmentServed } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { redactedLink } from '@/state/log/redact';
import type { RootState } from '@/state/rootState';
import { selectIsLoggedIn, selectIsTovuPlusV1Enabled } from '@/state/session/sessionSelectors';
import { withSafeParams } from './withSafeParams';

const isReplayed = (path: string) => path.includes('redirected');

export const getIsLoginPath = (path: string) =>
  path.startsWith('login') && selectIsLoggedIn(getState());
export const getIsWidgetsPathToBeRedirected = (path: string) =>
  path.startsWith('widgets') && !isReplayed(path);
export const getIsCartOtpPath = (path: string) => path.startsWith('cart-otp') && !isReplayed(path);
export const getIsAssortmentBottomSheetPath = (path: string) =>
  path.startsWith('assortment-selection');

const isCheckout = (path: string) => /^\/*checkout\/*(\?|$)/.test(path);
const isCheckoutWithoutResult = (path: string) =>
  isCheckout(path) && !/[?&]redirectResult=[^&#]/.test(path);
const isCheckoutOpen = () => isRouteOpen('NativeCheckoutScreen');

/** Redirects to `screen`, which opens the original link (`initialUrl`) when it is ready. */
const carriedTo = (screen: string) => (path: string) =>
  `${screen}?initialUrl=${encodeURIComponent(DEFAULT_PREFIX + path)}`;

/** A bank's `redirectResult` is Base64, whose "+" the query parser would read as a blank. */
const keepPlusSigns = (path: string) =>
  path.replace(/[?&]redirectResult=[^&#]*/, (parameter) => parameter.replaceAll('+', '%2B'));

interface Rewrite {
  applies: (path: string) => boolean;
  rewrite: (path: string) => string;
  logMessage: string;
}

/** Redirects for links that cannot open yet. Each rule gets the result of the previous one. */
const rewrites: Rewrite[] = [
  {
    applies: () => !selectHubId(getState()),
    rewrite: carriedTo('intro'),
    logMessage: 'No hubId found. Deep link will be redirected to:',
  },
  {
    applies: getIsLoginPath,
    rewrite: (path) => path.replace('login', 'profile'),
    logMessage: 'User is logged in for this deep link and will be redirected to:',
  },
  {
    applies: getIsWidgetsPathToBeRedirected,
    rewrite: carriedTo('home'),
    logMessage: 'Widgets route. Deep link will be redirected to:',
  },
  {
    applies: getIsCartOtpPath,
    rewrite: carriedTo('cart'),
    logMessage: "Redirecting 'cart-otp' to 'cart'. Next path:",
  },
  {
    // Only the cart creates the order that the checkout shows.
    applies: isCheckoutWithoutResult,
    rewrite: () => 'cart',
    logMessage: "Redirecting 'checkout' to 'cart'. Next path:",
  },
  {
    // Only the bank's return link may reach a payment under way.
    applies: (path) => selectIsPaying(getState()) && !isCheckout(path),
    rewrite: carriedTo('checkout'),
    logMessage: 'A payment is running. Deep link will be opened after it:',
  },
];

const canChooseAssortment = (state: RootState): boolean =>
  selectIsTovuPlusV1Enabled(state) && selectIsOtherAssortmentServed(state);

/** The navigation state for a link's path; undefined when the link is ignored. */
export const getStateFromPath: typeof parsePath = (path, config) => {
  LOG.info(`Incoming deep link path: ${redactedLink(path)}`);
  // The wallets' `returnUrl` is this link too: the cart must not cover a payment under way.
  if (isCheckoutWithoutResult(path) && isCheckoutOpen()) return;
  const servedPath = rewrites.reduce((current, { applies, rewrite, logMessage }) => {
    if (!applies(current)) return current;
    const next = rewrite(current);
    LOG.info(`${logMessage} ${redactedLink(next)}`);
    return next;
  }, path);
  if (getIsAssortmentBottomSheetPath(servedPath) && !canChooseAssortment(getState())) return;
  const state = parsePath(keepPlusSigns(servedPath), config);
  return state && withSafeParams(state);
};
