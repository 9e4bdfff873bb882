import { createSelector } from '@reduxjs/toolkit';
import { memoize } from 'es-toolkit/function/memoize';
import { useCallback, useMemo } from 'react';
import { type FormatNumberOptions, type IntlShape, createIntl, createIntlCache } from 'react-intl';
import { buildSettings } from '@/platform/buildSettings';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddressCountry, selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { selectCountries } from '@/state/session/sessionSelectors';

const supportedLocales = {
  CLP: 'es-CL',
  COP: 'es-CO',
  MXN: 'es-MX',
  PEN: 'es-PE',
  USD: 'en-US',
  BRL: 'pt-BR',
};

type Currency = keyof typeof supportedLocales;
type Formats = Record<Currency, FormatNumberOptions>;

const WHOLE = { minimumFractionDigits: 0, maximumFractionDigits: 0 };

const supportedFormats: Formats = {
  CLP: { style: 'currency', currency: 'CLP', ...WHOLE },
  COP: { style: 'currency', currency: 'COP', ...WHOLE, currencySign: 'accounting' },
  MXN: { style: 'currency', currency: 'MXN' },
  PEN: { style: 'currency', currency: 'PEN' },
  USD: { style: 'currency', currency: 'USD' },
  BRL: { style: 'currency', currency: 'BRL', currencySign: 'accounting' },
};

const DECIMAL: FormatNumberOptions = { style: 'decimal' };

const supportedNumberFormats: Formats = {
  CLP: DECIMAL,
  COP: DECIMAL,
  MXN: DECIMAL,
  PEN: DECIMAL,
  USD: DECIMAL,
  BRL: DECIMAL,
};

const LOCALES_BY_LANGUAGE: Partial<Record<string, string>> = {
  en: 'en-US',
  es: 'es-MX',
  pt: 'pt-BR',
};
const languageCode = buildSettings.LANGUAGE_CODE || 'pt';
/** For hubs whose currency is not in the tables. */
const defaultLocale = LOCALES_BY_LANGUAGE[languageCode] ?? languageCode;

const isSupported = (currencyCode: string): currencyCode is Currency =>
  Object.hasOwn(supportedLocales, currencyCode);

const formatterCache = createIntlCache();
const intls = new Map<string, IntlShape>();

/** A number formatter in the currency's locale; it has no messages. */
export function getIntl(currencyCode: string): IntlShape {
  const locale = isSupported(currencyCode) ? supportedLocales[currencyCode] : defaultLocale;
  const intl = intls.get(locale) ?? createIntl({ locale, onError: () => {} }, formatterCache);
  intls.set(locale, intl);
  return intl;
}

function formatFrom(formats: Formats, currencyCode: string): FormatNumberOptions {
  if (isSupported(currencyCode)) return formats[currencyCode];
  LOG.warn('Missing format, defaulting to BRL currency');
  return formats.BRL;
}

export const getCurrencyFormat = (currencyCode: string) =>
  formatFrom(supportedFormats, currencyCode);
export const getNumberFormat = (currencyCode: string) =>
  formatFrom(supportedNumberFormats, currencyCode);

/**
 * Gives the currency of a country that the server names: the hub's for one that has no currency here,
 * and undefined until the countries have loaded, except for the country that the customer is in.
 */
export const selectCurrencyOfCountry = createSelector(
  [selectCountries, selectHubCurrencyCode, selectDeliveryAddressCountry],
  (countries, hubCurrencyCode, ownCountry) =>
    (countryName?: string | null): string | undefined => {
      if (!countryName || countryName === ownCountry) return hubCurrencyCode;
      if (countries.length === 0) return undefined;
      const country = countries.find(({ name }) => name === countryName);
      const isOfCountry = ([, locale]: [string, string]) => locale.endsWith(`-${country?.isoCode}`);
      return Object.entries(supportedLocales).find(isOfCountry)?.[0] ?? hubCurrencyCode;
    },
);

type Amount = number | null | undefined;
/** A string for a number, undefined for null or undefined. */
type Formatted<T extends Amount> = T extends number ? string : undefined;

/** `formatNumber` looks its formatter up by all options, which takes longer than to format a price. */
const moneyWriterOf = memoize((currencyCode: string) => {
  const options = getCurrencyFormat(currencyCode);
  const { formatters, locale } = getIntl(currencyCode);
  const formatter = formatters.getNumberFormat(locale, options);
  return (amount: number) => formatter.format(round(amount, options));
});

/** Money as it is written where the currency is used, whatever the language of the app. */
export function localizer<T extends Amount>(
  currencyCode: string,
  amount: T,
  options?: FormatNumberOptions,
): Formatted<T> {
  if (!options && amount != null) return moneyWriterOf(currencyCode)(amount) as Formatted<T>;
  return format(currencyCode, amount, { ...getCurrencyFormat(currencyCode), ...options });
}

export function numberLocalizer<T extends Amount>(currencyCode: string, number: T): Formatted<T> {
  return format(currencyCode, number, getNumberFormat(currencyCode));
}

function format<T extends Amount>(
  currencyCode: string,
  amount: T,
  options: FormatNumberOptions,
): Formatted<T> {
  if (amount == null) return undefined as Formatted<T>;
  return getIntl(currencyCode).formatNumber(round(amount, options), options) as Formatted<T>;
}

/** Rounds to the digits shown, ties away from zero; the formatter of iOS rounds ties to even. */
function round(amount: number, options: FormatNumberOptions): number {
  const defaultDigits = options.style === 'currency' ? 2 : 3;
  const digits =
    options.maximumFractionDigits ?? Math.max(options.minimumFractionDigits ?? 0, defaultDigits);
  // Floating-point error in a sum of prices must not keep half a cent from rounding up.
  const scaled = Number((Math.abs(amount) * 10 ** digits).toPrecision(12));
  return (Math.sign(amount) * Math.round(scaled)) / 10 ** digits;
}

export function useLocalizedCurrency<T extends Amount>(
  amount: T,
  options?: FormatNumberOptions,
): Formatted<T> {
  const currencyCode = useAppSelector(selectHubCurrencyCode);
  return useMemo(() => localizer(currencyCode, amount, options), [currencyCode, amount, options]);
}

export function useCurrencyLocalizer() {
  const currencyCode = useAppSelector(selectHubCurrencyCode);
  return useCallback(
    <T extends Amount>(amount: T) => localizer(currencyCode, amount),
    [currencyCode],
  );
}

/** Points and other balances, which the server also sends as text: "18.50" is "18,50" in Brazil. */
export function useLocalizedBalance(): (balance: string | number) => string {
  const currencyCode = useAppSelector(selectHubCurrencyCode);
  return (balance) => {
    const decimals = /^\d+(?:\.(\d+))?$/.exec(String(balance));
    if (!decimals) return String(balance);
    const minimumFractionDigits = decimals[1]?.length ?? 0;
    return getIntl(currencyCode).formatNumber(Number(balance), { minimumFractionDigits });
  };
}

export function useLocalizedNumber<T extends Amount>(number: T): Formatted<T> {
  const currencyCode = useAppSelector(selectHubCurrencyCode);
  return useMemo(() => numberLocalizer(currencyCode, number), [currencyCode, number]);
}
