import { dispatch, getState } from '@/state/access';
import { selectCountries } from '@/state/session/sessionSelectors';
import { setSelectedCountry } from '@/state/session/sessionSlice';
import { selectPhoneCountry } from '../countries/selectPhoneCountry';
import { splitNumber } from './phoneNumbers';

/** Selects the country whose code a whole number has, and returns the number without that code. */
export function takeCountryCode(text: string): string {
  const { dialCode: selected } = selectPhoneCountry(getState());
  const number = splitNumber(selected, text);
  if (!number) return text;
  const { isoCode, dialCode, national } = number;
  if (dialCode !== selected) {
    const countries = selectCountries(getState());
    const country =
      countries.find((offered) => offered.isoCode === isoCode) ??
      countries.find((offered) => offered.dialCode === dialCode);
    dispatch(setSelectedCountry(country ?? { name: '', flag: '', isoCode, dialCode }));
  }
  return national;
}
