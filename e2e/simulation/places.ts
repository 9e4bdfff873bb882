/*
 * Tells where in the app the customer is, judging by what is on screen and not by any navigation
 * state. An open dialog takes precedence; after that the landmarks are tried in their order. The
 * resulting name selects the customer's next step in purchase.ts, so a new place needs an entry
 * there too.
 */
import type { Phone } from '../phones/Phone.ts';
import { type Query, isText, stateOf, textOf, visibleViews } from '../phones/runtime/queries.ts';
import type { NativeView } from '../phones/runtime/ViewTree.ts';

export type Place =
  | 'processing'
  | 'dialog'
  | 'payment failed'
  | 'confirmation'
  | 'provider page'
  | 'order'
  | 'phone number'
  | 'verification code'
  | 'checkout'
  | 'recommendations'
  | 'empty cart'
  | 'cart'
  | 'home'
  | 'elsewhere';

type Translate = (text: string) => string;

export const PAY = { testID: 'pre-continue-to-payment-button' };
export const CONTINUE = { testID: 'continue-to-checkout' };
/** Where Click to Pay is paid. It opens by itself over a new order. */
export const PROVIDER_PAGE = { component: 'RNCWebView' };

/** What only this place has; the first that is on screen counts. */
const landmarks = (t: Translate): [Place, Query][] => [
  ['payment failed', t('Payment Failed')],
  ['confirmation', t('Confirm Details')],
  ['provider page', PROVIDER_PAGE],
  ['order', { testID: 'order-screen' }],
  ['verification code', { testID: 'verification-code-input' }],
  ['phone number', { testID: 'phone-number-input' }],
  ['checkout', { testID: 'checkout-header-container' }],
  ['recommendations', { testID: 'cart-recommended-products-screen' }],
  ['empty cart', t('Your Cart is Empty!')],
  ['cart', CONTINUE],
  ['home', { testID: 'nav-tab-bar' }],
];

const LOADERS = ['Processing...', 'Processing payment...'];

/** The button that leads on from a place, which is busy or disabled while the app works. */
const mainButtons: Partial<Record<Place, Query>> = {
  checkout: PAY,
  confirmation: PAY,
  cart: CONTINUE,
  recommendations: CONTINUE,
};

/**
 * Collapses white space, so that a line break inside a text doesn't matter. Blank texts drop out,
 * and an empty array means that the view shows no text.
 */
export const textsIn = (view: NativeView): string[] =>
  visibleViews([view])
    .filter(isText)
    .map((text) => textOf(text).replaceAll(/\s+/g, ' ').trim())
    .filter(Boolean);

export function placeOf(phone: Phone, t: Translate): Place {
  const dialog = phone.findDialog();
  if (dialog) {
    // The whole text must equal a translated title. A dialog that merely contains such words is
    // one to answer, not to wait for.
    const isLoader = textsIn(dialog).some((text) => LOADERS.some((title) => text === t(title)));
    return isLoader ? 'processing' : 'dialog';
  }
  // With both the provider page and the order screen mounted, the provider page wins because it
  // stands earlier in the list.
  const [place] = landmarks(t).find(([, query]) => phone.findAll(query).length) ?? ['elsewhere'];
  return place;
}

/**
 * Checks the whole path, because a disabled or busy container matters as much as the button
 * itself.
 */
export const isReady = (phone: Phone, view: NativeView) =>
  phone.isInReach(view) &&
  !phone.device.views.pathOf(view).some((one) => stateOf(one).disabled || stateOf(one).busy);

/** Whether the customer can only wait. */
export function isBusy(phone: Phone, place: Place): boolean {
  // Places without a main button are busy only while processing.
  const button = mainButtons[place];
  return (
    place === 'processing' ||
    (button !== undefined && phone.findAll(button).some((view) => Boolean(stateOf(view).busy)))
  );
}
