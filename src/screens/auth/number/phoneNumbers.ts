import { AsYouType, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max';
import { nonNumeric } from '@/lib/validators/patterns';

/** Of a phone field, formatting included. */
export const MAX_NUMBER_LENGTH = 15;
/** The shortest text that can be submitted. */
export const MIN_NUMBER_LENGTH = 4;

/** The number as Firebase and the server take it: "+" and digits, without the 0 of a call at home. */
export function toFullNumber(dialCode: string, typed: string): string {
  const number = `+${dialCode}${typed.replace(nonNumeric, '')}`;
  return parsePhoneNumberFromString(number)?.number ?? number;
}

/** A deletion is not formatted, or a deleted bracket would come straight back. */
export function formatWhileTyping(shown: string, typed: string, isoCode: string): string {
  if (typed.length <= shown.length) return typed;
  const formatter = new AsYouType(isSupportedCountry(isoCode) ? isoCode : undefined);
  return Array.from(typed, (character) => formatter.input(character)).at(-1) || typed;
}

/** Undefined for a number that cannot be parsed. */
export const formatInternational = (number: string) =>
  parsePhoneNumberFromString(number)?.formatInternational();

/** Undefined for a number that cannot be parsed. */
export const formatNational = (number: string) =>
  parsePhoneNumberFromString(number)?.formatNational();
