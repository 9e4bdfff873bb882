import type { Coordinates } from '../device/locationTypes';

export interface Prediction {
  placeID: string;
  fullText: string;
  primaryText: string;
  secondaryText: string;
}

export interface Place {
  /** The formatted address. */
  address?: string;
  addressComponents?: { name: string; shortName: string; types: string[] }[];
  location?: Coordinates;
  plusCode?: { globalCode: string };
}

export interface GeocodingResult {
  formattedAddress?: string;
  addressComponents?: { longName: string; shortName: string; types: string[] }[];
}

export interface AutocompleteOptions {
  /** "address" leaves businesses and regions out. */
  type: '' | 'address';
  /** Groups the searches up to the next place lookup, which the service bills as one. */
  useSessionToken: boolean;
  /** Results near this point come first; 0, 0 is no point. */
  location: Coordinates;
  /** In metres. */
  radius: number;
}
