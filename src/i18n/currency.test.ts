import { act } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { createStore } from '@/testing/createStore';
import { renderHookWithApp } from '@/testing/renderWithApp';
import {
  localizer,
  numberLocalizer,
  selectCurrencyOfCountry,
  useCurrencyLocalizer,
} from './currency';

const MISSING_FORMAT = 'Missing format, defaulting to BRL currency';

// The space after a symbol is a non-breaking space.
it.each([
  ['BRL', 'R$\u00a01.234,50', 'R$\u00a00,00', '1.234,5'],
  ['MXN', '$1,234.50', '$0.00', '1,234.5'],
  ['COP', '$\u00a01.235', '$\u00a00', '1.234,5'],
  ['CLP', '$1.235', '$0', '1.234,5'],
  ['PEN', 'S/\u00a01,234.50', 'S/\u00a00.00', '1,234.5'],
  ['USD', '$1,234.50', '$0.00', '1,234.5'],
])('formats %s in its own locale', (currencyCode, amount, zero, number) => {
  expect(localizer(currencyCode, 1234.5)).toBe(amount);
  expect(localizer(currencyCode, 0)).toBe(zero);
  expect(localizer(currencyCode, undefined)).toBeUndefined();
  expect(numberLocalizer(currencyCode, 1234.5)).toBe(number);
});

it.each([
  ['BRL', 'pt-BR', 'accounting'],
  ['PEN', 'es-PE', 'standard'],
] as const)('writes a discount in %s in the form of its locale', (currency, locale, sign) => {
  const options = { style: 'currency', currency, currencySign: sign } as const;
  const whole = { maximumFractionDigits: 0 };
  expect(localizer(currency, -20)).toBe(new Intl.NumberFormat(locale, options).format(-20));
  expect(localizer(currency, -20, whole)).toBe(
    new Intl.NumberFormat(locale, { ...options, ...whole }).format(-20),
  );
});

it.each([
  ['CLP', 1234.5, '$1.235'],
  ['MXN', 1.005, '$1.01'],
  ['MXN', -0.125, '-$0.13'],
])('rounds %s %d away from zero where the formatter rounds to even', (currency, amount, text) => {
  expect(localizer(currency, amount, { roundingMode: 'halfEven' })).toBe(text);
});

it.each(['', 'EUR', 'constructor'])(
  'writes reais for the currency %j and warns',
  (currencyCode) => {
    const warn = vi.spyOn(LOG, 'warn').mockReturnValue();
    expect(localizer(currencyCode, 5)).toBe('R$\u00a05,00');
    expect(numberLocalizer(currencyCode, 1.5)).toBe('1,5');
    expect(warn.mock.calls).toEqual([[MISSING_FORMAT], [MISSING_FORMAT]]);
  },
);

it.each([
  ['Brasil', 'BRL'],
  ['Uruguay', 'MXN'],
  ['Atlantis', 'MXN'],
  [null, 'MXN'],
])('takes the currency of %s from its country, else from the hub', (name, currencyCode) => {
  const country = { dialCode: '', flag: '' };
  const { getState } = createStore({
    hub: { hubCurrencyCode: 'MXN' },
    session: {
      countries: [
        { ...country, name: 'Uruguay', isoCode: 'UY' },
        { ...country, name: 'Brasil', isoCode: 'BR' },
      ],
    },
  });
  expect(selectCurrencyOfCountry(getState())(name)).toBe(currencyCode);
});

it.each([
  ['Brasil', undefined],
  ['México', 'MXN'],
  [null, 'MXN'],
])('without the countries, says of %s only what the hub tells', (name, currencyCode) => {
  const { getState } = createStore({
    hub: { hubCurrencyCode: 'MXN', deliveryAddress: { country: 'México' } },
  });
  expect(selectCurrencyOfCountry(getState())(name)).toBe(currencyCode);
});

it('follows the currency of the hub', async () => {
  const { result, rerender, store } = await renderHookWithApp(useCurrencyLocalizer, {
    state: { hub: { hubCurrencyCode: 'MXN' } },
  });
  const write = result.current;
  expect(write(10)).toBe('$10.00');
  rerender();
  expect(result.current).toBe(write);

  act(() => void store.dispatch(updateHubState({ hubCurrencyCode: 'CLP' })));
  expect(result.current(10)).toBe('$10');
});
