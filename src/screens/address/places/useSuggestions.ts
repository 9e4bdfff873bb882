import { useEffect, useState } from 'react';
import type { Coordinates } from '@/platform/device/locationTypes';
import type { Prediction } from '@/platform/maps/placesTypes';
import { getAutoCompleteSuggestions } from './placeLookups';

/**
 * The places for `term`, requested once it has not changed for `delayMs`. An empty term has none; a
 * failed request keeps the previous ones.
 */
export function useSuggestions(term: string, delayMs: number, centre?: Coordinates) {
  const [suggestions, setSuggestions] = useState<Prediction[]>([]);
  const [isSearching, setIsSearching] = useState(false);
  if (!term && suggestions.length) setSuggestions([]);

  const { latitude, longitude } = centre ?? {};
  useEffect(() => {
    if (!term) return;
    const search = async () => {
      setIsSearching(true);
      const found = await getAutoCompleteSuggestions(term, latitude, longitude);
      if (found) setSuggestions(found);
      setIsSearching(false);
    };
    const timer = setTimeout(() => void search(), delayMs);
    return () => clearTimeout(timer);
  }, [term, delayMs, latitude, longitude]);

  return { suggestions, isSearching };
}
