import type { Slot } from '../../server/world/slots.ts';
import { findAll, isTextInput, textOf, visibleViews } from '../phones/runtime/queries.ts';
import type { NativeView } from '../phones/runtime/ViewTree.ts';
import type { Customer } from './Customer.ts';
import { textsIn } from './places.ts';

/** The codes that customers try. */
export const COUPONS = ['TOVU10', 'MENOS20', 'METADE', 'PARAANA', 'VERAO', 'ESGOTADO'];

export const digitsIn = (text = '') => text.replaceAll(/\D/g, '');
/** The amount in cents, or the points, before "of your". */
const amountIn = (text = '') => Number(digitsIn(text));

/** Such as "14:00 - 15:00", in a longer text too. */
export const timesIn = (text: string) => text.match(/\d\d:\d\d/g)?.join(' - ');

const describeArrival = (date: number[], times: number[][]) =>
  `${date.sort((a, b) => a - b).join('/')} ${times.map((time) => time.join(':')).join(' - ')}`;

/** The same for each language's way to write a date and a time. */
function arrivalIn(text = ''): string {
  const times = [...text.matchAll(/(\d+):(\d+)(\s[AP]M)?/g)].map(([, hour, minute, half]) => [
    half ? (Number(hour) % 12) + (half.includes('P') ? 12 : 0) : Number(hour),
    Number(minute),
  ]);
  if (times.length < 2) return 'in minutes';
  return describeArrival((text.match(/\d+/g) ?? []).slice(0, 2).map(Number), times);
}

export function arrivalOf(slot?: Pick<Slot, 'begin' | 'end'>): string {
  if (!slot) return 'in minutes';
  const [begin, end] = [new Date(slot.begin), new Date(slot.end)];
  const times = [begin, end].map((time) => [time.getHours(), time.getMinutes()]);
  return describeArrival([begin.getMonth() + 1, begin.getDate()], times);
}

const withDescendants = (views: NativeView[]): NativeView[] =>
  views.flatMap((view) => [view, ...withDescendants(view.children)]);

/** The checkout's screen, also while the confirmation covers it. */
function findCheckout(roots: NativeView[]): NativeView[] {
  const screens = withDescendants(roots).filter(({ name }) => name === 'RNSScreen');
  const checkout = screens.findLast(({ children }) =>
    withDescendants(children).some(({ props }) => props.testID === 'checkout-header-container'),
  );
  return checkout ? [checkout] : [];
}

/** Undefined is what the checkout doesn't show. */
export interface CheckoutContents {
  total: number;
  delivery?: string;
  address?: string;
  /** The last digits of a card, or the method's name. */
  method?: string;
  document?: string;
  coupon: string;
  products?: string;
  tip: number;
  /** The number of the chip, whose amount changes with the products, or an amount of one's own. */
  tipOption?: number;
  points: number;
  usesPoints?: boolean;
  wallet: number;
  usesWallet?: boolean;
  usesFreeDelivery?: boolean;
  /** Only on the confirmation. */
  arrival?: string;
  apartment?: string;
  notes?: string;
}

/** What the checkout says, and the confirmation over it. */
export function readCheckout({ phone, t }: Customer): CheckoutContents {
  const { roots } = phone.device.views;
  const checkout = findCheckout(roots);
  const textAt = (testID: string, views = checkout) => {
    const texts = findAll(views, { testID }).flatMap(textsIn);
    return texts.length ? texts.join(' ') : undefined;
  };
  const switchAt = (query: { name?: string; testID?: string }) => {
    const [view] = findAll(checkout, { role: 'switch', ...query });
    return view && Boolean(view.props.on ?? view.props.value);
  };
  const chosen = (name: string) =>
    findAll(checkout, { role: 'radio', checked: true, name: t(name) })[0];

  const slot = chosen('Schedule delivery');
  const within = { testID: 'tip-chips-container' };
  const [tip] = findAll(checkout, { role: 'radio', checked: true, within });
  const [tipText, isOwnTip] = tip ? textsIn(tip) : [];
  const tipNumber = tip && findAll(checkout, { role: 'radio', within }).indexOf(tip);
  const method = textAt('payment-method-section-text');
  const document = textAt('identification-section-text');
  const contents = {
    total: amountIn(textAt('checkout-floating-total-right-text', roots)),
    delivery: slot ? timesIn(textOf(slot)) : chosen('In minutes') && 'in minutes',
    address: textAt('delivery-address-section-text'),
    method: method === t('Pay with Card at Delivery') ? 'at the door' : lastDigitsOf(method),
    // The phone doesn't keep it, and the checkout then asks for it again.
    document: digitsIn(document) || undefined,
    coupon: checkout.flatMap(textsIn).find((text) => COUPONS.includes(text)) ?? '',
    products:
      findAll(checkout, { testID: 'order-product-card' })
        .map((card) => {
          const [count] = textsIn(card).flatMap((text) => /^(\d+)x/.exec(text)?.[1] ?? []);
          return `${count} ${textsIn(card)[0]}`;
        })
        .sort()
        .join(', ') || undefined,
    tip: amountIn(tipText),
    tipOption: isOwnTip ? amountIn(tipText) : tipNumber,
    points: amountIn(textAt('toggle-section-row-tag-points')?.split(t('of your'))[0]),
    usesPoints: switchAt({ testID: 'toggle-section-row-switch-points' }),
    wallet: amountIn(textAt('toggle-section-row-subtitle-refund-wallet')?.split(t('of your'))[0]),
    usesWallet: switchAt({ testID: 'toggle-section-row-switch-refund-wallet' }),
    usesFreeDelivery: switchAt({ name: t('Use Free Delivery') }),
  };
  if (!phone.findAll(t('Confirm Details')).length) return contents;
  const [apartment, notes] = visibleViews(roots)
    .filter(isTextInput)
    .map(({ props }) => (typeof props.text === 'string' ? props.text.trim() : ''));
  return {
    ...contents,
    arrival: arrivalIn(textAt('delivery-eta-section-text', roots)),
    apartment,
    notes,
  };
}

const lastDigitsOf = (method?: string) => (method && /\d{4}$/.exec(method)?.[0]) ?? method;
