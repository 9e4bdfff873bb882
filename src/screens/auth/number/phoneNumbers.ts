import {
  AsYouType,
  isSupportedCountry,
  isValidPhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/max';
import { nonNumeric } from '@/lib/validators/patterns';
import type { Country } from '@/state/session/sessionSlice';

/** Of a phone field, formatting included. */
export const MAX_NUMBER_LENGTH = 15;
/** "00" and the longest number that there is, with its country code. */
const MAX_DIALLED_LENGTH = 17;
/** The shortest text that can be submitted. */
export const MIN_NUMBER_LENGTH = 4;

/** Also drops the invisible marks and special blanks that contacts apps copy along. */
export const toDialled = (text: string): string => text.replace(/[^\d+]/g, '');

/**
 * The number as Firebase and the server take it: "+" and digits, without the 0 of a call at home. The
 * text may have its own country code, with a "+" or as the selected `dialCode`.
 */
export function toFullNumber(dialCode: string, text: string): string {
  const dialled = toDialled(text)
    .replace(/^00/, '+')
    // Mexican mobile numbers had this 1 until 2019, and many are still saved with it.
    .replace(/^(\+?52)1(?=\d{10}$)/, '$1');
  const local = `+${dialCode}${dialled}`;
  const international = `+${dialled.replace('+', '')}`;
  // An area code may look like the dial code, as Brazil's 55 does, so a valid local number counts.
  const hasDialCode =
    dialled.startsWith(dialCode) && !isValidPhoneNumber(local) && isValidPhoneNumber(international);
  const number = dialled.startsWith('+') || hasDialCode ? international : local;
  return parsePhoneNumberFromString(number)?.number ?? number;
}

/** A whole number that has its country code, or the 0 of a call at home; undefined for other texts. */
export function splitNumber(dialCode: string, text: string) {
  const number = parsePhoneNumberFromString(toFullNumber(dialCode, text));
  if (!number?.isValid() || number.nationalNumber === text.replace(nonNumeric, ''))
    return undefined;
  const { country, countryCallingCode, nationalNumber } = number;
  return {
    isoCode: country ?? '',
    dialCode: countryCallingCode as string,
    national: new AsYouType(country).input(nationalNumber),
  };
}

/** A deletion is not formatted, or a deleted bracket would come straight back. */
export function formatWhileTyping(
  shown: string,
  typed: string,
  { isoCode, dialCode }: Pick<Country, 'isoCode' | 'dialCode'>,
): string {
  if (typed.length <= shown.length) return typed;
  const dialled = toDialled(typed).slice(0, MAX_DIALLED_LENGTH);
  // With its country code a number is longer than the field, until `splitNumber` recognises it.
  const mayHaveCode = ['+', '00', dialCode].some((start) => dialled.startsWith(start));
  if (!mayHaveCode && shown.length >= MAX_NUMBER_LENGTH && typed.startsWith(shown)) return shown;
  const formatter = new AsYouType(isSupportedCountry(isoCode) ? isoCode : undefined);
  return Array.from(dialled, (character) => formatter.input(character)).at(-1) || typed;
}

/** Undefined for a number that cannot be parsed. */
export const formatInternational = (number: string) =>
  parsePhoneNumberFromString(number)?.formatInternational();

/** Undefined for a number that cannot be parsed. */
export const formatNational = (number: string) =>
  parsePhoneNumberFromString(number)?.formatNational();
