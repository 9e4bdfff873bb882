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
  const [failedTerm, setFailedTerm] = useState<string>();
  const [retries, setRetries] = useState(0);
  if (!term && suggestions.length) setSuggestions([]);

  const { latitude, longitude } = centre ?? {};
  useEffect(() => {
    if (!term) return;
    let isCurrent = true;
    const search = async () => {
      setIsSearching(true);
      setFailedTerm(undefined);
      const found = await getAutoCompleteSuggestions(term, latitude, longitude);
      if (!isCurrent) return;
      if (found) setSuggestions(found);
      else setFailedTerm(term);
      setIsSearching(false);
    };
    const timer = setTimeout(() => void search(), delayMs);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
      setIsSearching(false);
    };
  }, [term, delayMs, latitude, longitude, retries]);

  return {
    suggestions,
    isSearching,
    hasFailed: failedTerm === term,
    retry: () => setRetries((count) => count + 1),
  };
}
