import { createSelector } from '@reduxjs/toolkit';
import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/max';
import { selectDeliveryAddressCountryCode } from '@/state/hub/hubSelectors';
import { selectSelectedCountry } from '@/state/session/sessionSelectors';

/**
 * The country of a phone field. While the list of countries is missing, it has at least its dial code:
 * without that, a number in Porto Alegre (51) would be one in Peru (+51).
 */
export const selectPhoneCountry = createSelector(
  [selectSelectedCountry, selectDeliveryAddressCountryCode],
  (country, addressCode = '') => {
    if (country.dialCode) return country;
    const isoCode = isSupportedCountry(addressCode) ? addressCode : 'BR';
    return { ...country, isoCode, dialCode: getCountryCallingCode(isoCode) as string };
  },
);
