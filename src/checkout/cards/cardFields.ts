import { deburr } from 'es-toolkit/string/deburr';
import { sanitizeValue } from '@/lib/validators/patterns';
import { CardDetails, getCardDetails } from './cardBrands';

export const cardNicknameMaxLength = 18;

const MAX_EXPIRY_YEARS = 30;

/** Checks the brand's pattern and length; the check digit is left to the payment provider. */
export function isCardNumberValid(text: string): boolean {
  const digits = sanitizeValue(text);
  return CardDetails.some(
    ({ expression, cardLengths }) =>
      expression.test(digits) && digits.length === cardLengths.accountNumberLength,
  );
}

export function isSecurityCodeValid(code: string, brand?: string): boolean {
  if (!brand) return code.length === 3 || code.length === 4;
  return code.length === getCardDetails(brand)?.cardLengths.securityNumberLength[0];
}

/** A card that expires in the current month is refused. */
export function isExpiryDateValid(text: string): boolean {
  const digits = sanitizeValue(text);
  const month = Number(digits.slice(0, 2));
  if (digits.length !== 4 || month < 1 || month > 12) return false;
  const year = 2000 + Number(digits.slice(2));
  const now = new Date();
  const monthsAhead = (year - now.getFullYear()) * 12 + month - (now.getMonth() + 1);
  return monthsAhead >= 1 && Math.floor(monthsAhead / 12) <= MAX_EXPIRY_YEARS;
}

export function formatCardNumber(previous: string, next: string): string {
  const digits = sanitizeValue(next);
  if (next === previous.trim()) return digits;
  const isAmex = /^3[47]/.test(digits);
  if (digits.length > (isAmex ? 15 : 19)) return previous;
  const groups = isAmex
    ? [digits.slice(0, 4), digits.slice(4, 10), digits.slice(10)]
    : (digits.slice(0, 16).match(/.{1,4}/g) ?? []);
  return groups.join(' ').trim();
}

export function formatExpiryDate(previous: string, next: string): string {
  if (next.length < previous.length) return next;
  return next.replace(/\W/g, '').replace(/../g, '$&/').slice(0, 'MM/YY'.length);
}

export const formatSecurityCode = (previous: string, next: string): string =>
  next.length < previous.length ? next : next.slice(0, 4);

/** Banks take plain letters only, so an accented one loses its accent. */
export const formatCardHolderName = (_previous: string, next: string): string =>
  deburr(next).replace(/[^A-Za-z ]/g, '');
