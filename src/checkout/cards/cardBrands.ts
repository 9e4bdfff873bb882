import type { ValueOf } from '@/lib/namesAsValues';
import { sanitizeValue } from '@/lib/validators/patterns';
import type { IconName } from '@/ui';

/** The brand codes, as the server's saved cards carry them. */
export const CardType = {
  amex: 'amex',
  masterCard: 'mc',
  visa: 'visa',
  discover: 'discover',
  jcb: 'jcb',
  diners: 'diners',
  maestro: 'maestro',
} as const;
export type CardType = ValueOf<typeof CardType>;

interface CardBrand {
  cardType: CardType;
  /** Also matches the start of a number, so that the brand shows while it is typed. */
  expression: RegExp;
  cardLengths: { accountNumberLength: number; securityNumberLength: number[] };
  icon: IconName;
  brandName: string;
}

const usualLengths = { accountNumberLength: 16, securityNumberLength: [3] };

/** The order matters: Maestro's pattern also matches Discover's numbers. */
export const CardDetails: CardBrand[] = [
  {
    cardType: CardType.amex,
    expression: /^3[47]\d{0,13}$/,
    cardLengths: { accountNumberLength: 15, securityNumberLength: [4] },
    icon: 'payment-amex-small',
    brandName: 'American Express',
  },
  {
    cardType: CardType.masterCard,
    expression: /^(?:5[1-5]|2[2-7])\d{0,14}$/,
    cardLengths: usualLengths,
    icon: 'payment-mastercard-small',
    brandName: 'Mastercard',
  },
  {
    cardType: CardType.visa,
    expression: /^4\d{0,19}$/,
    cardLengths: usualLengths,
    icon: 'payment-visa-small',
    brandName: 'Visa',
  },
  {
    cardType: CardType.discover,
    expression: /^(?:6011\d{0,12}|64[4-9]\d{0,13}|65\d{0,14})$/,
    cardLengths: usualLengths,
    icon: 'payment-discover-small',
    brandName: 'Discover',
  },
  {
    cardType: CardType.jcb,
    expression: /^(?:352[89]\d{0,15}|35[4-8]\d{0,16})$/,
    cardLengths: usualLengths,
    icon: 'payment-jcb-small',
    brandName: 'JCB',
  },
  {
    cardType: CardType.diners,
    expression: /^3[06]\d{0,12}$/,
    cardLengths: { accountNumberLength: 14, securityNumberLength: [3] },
    icon: 'payment-dinners-small',
    brandName: 'Diner',
  },
  {
    cardType: CardType.maestro,
    expression: /^(?:5[0678]\d{0,17}|6\d{0,18})$/,
    cardLengths: usualLengths,
    icon: 'payment-maestro-small',
    brandName: 'Maestro',
  },
];

export const getCardBrand = (cardNumber: string): CardType | undefined =>
  CardDetails.find(({ expression }) => expression.test(sanitizeValue(cardNumber)))?.cardType;

export const getCardDetails = (brand?: string | null) =>
  CardDetails.find(({ cardType }) => cardType === brand);

export const getCardBrandIcon = (brand?: string | null) => getCardDetails(brand)?.icon;
