import type { IdType } from '@/state/schemaEnums.generated';
import { sanitizeValue } from './patterns';

const CPF_DIGITS = 11;
const MASKED_CPF_LENGTH = 14;

export const sanitizeCpf = (text: string): string =>
  text.trim().replace(/[.-]/g, '').slice(0, CPF_DIGITS);

/** The modulus-11 check digit that follows `digits`. */
function checkDigitOf(digits: number[]): number {
  const sum = digits.reduce(
    (total, digit, index) => total + digit * (digits.length + 1 - index),
    0,
  );
  const digit = 11 - (sum % 11);
  return digit >= 10 ? 0 : digit;
}

/** Checks a Brazilian tax number, typed with or without its separators. */
export function isValidCpf(text?: string | null): boolean {
  const typed = text?.trim() ?? '';
  if (typed.length > (/[.-]/.test(typed) ? MASKED_CPF_LENGTH : CPF_DIGITS)) return false;
  const cpf = sanitizeCpf(typed);
  // One digit repeated has matching check digits, but is never issued.
  if (!/^\d{11}$/.test(cpf) || /^(\d)\1+$/.test(cpf)) return false;
  const digits = cpf.split('').map(Number);
  return [9, 10].every((index) => checkDigitOf(digits.slice(0, index)) === digits[index]);
}

/** The separators appear once the number is complete. */
export function formatCpf(previous: string, next: string): string {
  if (next.length < previous.length) return next;
  return sanitizeValue(next)
    .slice(0, CPF_DIGITS)
    .replace(/^(\d{3})(\d{3})(\d{3})(\d{2})$/, '$1.$2.$3-$4');
}

const matching = (pattern: RegExp) => (text: string) => pattern.test(text);

export const idValidationsByType: Record<IdType, (documentNumber: string) => boolean> = {
  cc: matching(/^\d{6,10}$/),
  ce: matching(/^\d{6,10}$/),
  passport: matching(/^[A-Za-z\d.-]{5,24}$/),
  nit: matching(/^\d{10}$/),
  cpf: isValidCpf,
};
