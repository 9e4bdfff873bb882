import { findFocusedRoute } from '@react-navigation/native';
import { beforeEach, expect, test, vi } from 'vitest';
import { getLinkingConfig } from '@/navigation/linkPaths';
import {
  buildCampaignUniversalLink,
  buildReferalCodeUniversalLink,
} from '@/navigation/universalLinks';
import { hubSlice } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { sessionSlice } from '@/state/session/sessionSlice';
import { setupStore } from '../store';
import { getStateFromPath } from './getStateFromPath';
import { parseAppsFlyerLink } from './parseAppsFlyerLink';

interface Customer {
  hubId?: string;
  isLoggedIn?: boolean;
  isPlusOffered?: boolean;
}

/** The root routes that a path opens, then the focused screen and its params. */
function open(path: string, { hubId = 'hub', isLoggedIn = false, isPlusOffered }: Customer = {}) {
  const hub = { ...hubSlice.getInitialState(), hubId };
  const featureFlags = { tovuPlusV1: { isEnabled: isPlusOffered ?? false } };
  const session = { ...sessionSlice.getInitialState(), isLoggedIn, featureFlags };
  setupStore({ hub, session });
  const state = getStateFromPath(path, getLinkingConfig());
  const { name, params = {} } = (state && findFocusedRoute(state)) ?? {};
  return [state?.routes.map((route) => route.name).join(' > '), name, params];
}

const TABS = 'BottomTabNavigator';

test.each<[path: string, root: string, screen: string, params?: object, customer?: Customer]>([
  ['intro', `${TABS} > IntroScreen`, 'IntroScreen'],
  ['privacy', `${TABS} > PrivacyPolicyScreen`, 'PrivacyPolicyScreen'],
  ['terms', `${TABS} > TermsOfUseScreen`, 'TermsOfUseScreen'],
  ['open-hours', `${TABS} > OpenHoursScreen`, 'OpenHoursScreen'],
  ['referral-code', `${TABS} > ReferralCodeScreen`, 'ReferralCodeScreen'],
  ['home', TABS, 'HomeScreen'],
  ['orders', TABS, 'OrdersStack'],
  ['search', TABS, 'SearchScreen'],
  ['profile', TABS, 'User'],
  ['categories', TABS, 'Explore'],
  ['categories/12', TABS, 'CategoryScreen', { categoryId: '12' }],
  ['cart', `${TABS} > CartScreen`, 'CartScreen'],
  [
    'checkout?redirectResult=a%2Bb+c',
    `${TABS} > NativeCheckoutScreen`,
    'NativeCheckoutScreen',
    { redirectResult: 'a+b+c' },
  ],
  ['checkout', `${TABS} > CartScreen`, 'CartScreen'],
  ['checkout/?redirectResult=&c=may', `${TABS} > CartScreen`, 'CartScreen'],

  ['cart', `${TABS} > IntroScreen`, 'IntroScreen', { initialUrl: 'tovu://cart' }, { hubId: '' }],
  [
    'widgets/4?a=1&redirected=true',
    `${TABS} > IntroScreen`,
    'IntroScreen',
    { initialUrl: 'tovu://widgets/4?a=1&redirected=true' },
    { hubId: '' },
  ],
  ['login', `${TABS} > AuthStack`, 'AuthStack'],
  ['login', TABS, 'User', {}, { isLoggedIn: true }],
  ['widgets/42', TABS, 'HomeScreen', { initialUrl: 'tovu://widgets/42' }],
  [
    'widgets/42?redirected=true',
    `${TABS} > WidgetScreen`,
    'WidgetScreen',
    { id: '42', redirected: 'true' },
  ],
  [
    'widgets/42?redirected=true&containerType=x&editorialId=7&campaignTrackerArgs=y',
    `${TABS} > WidgetScreen`,
    'WidgetScreen',
    { id: '42', redirected: 'true' },
  ],
  [
    'widgets/42?redirected=true&containerType=EDITORIAL',
    `${TABS} > WidgetScreen`,
    'WidgetScreen',
    { id: '42', redirected: 'true', containerType: 'EDITORIAL' },
  ],
  // These would open a screen without its params, or hand it a list in place of a text.
  ['orders?screen=PastOrderScreen', TABS, 'OrdersStack'],
  ['login?%73creen=VerificationCodeScreen', `${TABS} > AuthStack`, 'AuthStack'],
  ['home?initialUrl=a&initialUrl=b', TABS, 'HomeScreen', { initialUrl: 'b' }],
  // These would create an order, at once or after signing in.
  [
    'cart?redirectedFrom=LoginScreen&redirectActionType=createOrder',
    `${TABS} > CartScreen`,
    'CartScreen',
  ],
  ['login?redirectAfterAuth=CheckoutScreen', `${TABS} > AuthStack`, 'AuthStack'],
  ['cart-otp', `${TABS} > CartScreen`, 'CartScreen', { initialUrl: 'tovu://cart-otp' }],
  [
    'cart-otp?redirected=true',
    `${TABS} > CartImportOtpValidationScreen`,
    'CartImportOtpValidationScreen',
    { redirected: 'true' },
  ],
  [
    'assortment-selection',
    `${TABS} > TovuPlusSelectionModal`,
    'TovuPlusSelectionModal',
    {},
    { isPlusOffered: true },
  ],
])('the link %s opens %s with %s %j for %j', (path, root, screen, params = {}, customer) => {
  expect(open(path, customer)).toEqual([root, screen, params]);
});

test.each(['assortment-selection', 'referalCode/Q09ERQ==', 'nowhere', 'categories/%E0%A4%A'])(
  'the link %s opens nothing',
  (path) => expect(open(path)).toEqual([undefined, undefined, {}]),
);

test.each([
  ['https://tovu.onelink.test/x?pid=mail&deep_link_value=widgets%2F42#top', 'tovu://widgets/42'],
  ['https://tovu.onelink.test/x?deep_link_value=cart-otp&c=may', 'tovu://cart-otp'],
  [buildCampaignUniversalLink('42'), 'tovu://widgets/42'],
  [buildReferalCodeUniversalLink('CODE'), 'tovu://referalCode/Q09ERQ=='],
  ...[
    'https://tovu.onelink.test/x?deep_link_value=%E0%A4%A',
    'https://tovu.onelink.test/x?deep_link_value=&c=may',
    'https://elsewhere.test/?deep_link_value=cart',
    'tovu://cart',
  ].map((link) => [link, link]),
])('the link %s stands for %s', (link, target) => {
  expect(parseAppsFlyerLink(link)).toBe(target);
});

test('the result of a payment check is never logged, even in a redirected link', () => {
  const info = vi.spyOn(LOG, 'info');
  open('checkout?redirectResult=SECRET');
  open('checkout?redirectResult=SECRET', { hubId: '' });
  const lines = info.mock.calls.join('\n');
  expect(lines).toContain('Incoming deep link path: checkout?redirectResult=');
  expect(lines).not.toContain('SECRET');
});

beforeEach(() => localStorage.clear());
