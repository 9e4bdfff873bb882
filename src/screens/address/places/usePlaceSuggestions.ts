import { useEffect, useEffectEvent, useState } from 'react';
import { useAskOnNewNetwork } from '@/api/client/useAskOnNewNetwork';
import type { Coordinates } from '@/platform/device/locationTypes';
import type { Prediction } from '@/platform/maps/placesTypes';
import { useRequest } from '@/state/useRequest';
import { getAutoCompleteSuggestions } from './placeLookups';

/**
 * The places for `term`, requested once it has not changed for `delayMs`. An empty term has none; a
 * failed request keeps the previous ones.
 */
export function usePlaceSuggestions(term: string, delayMs: number, centre?: Coordinates) {
  const { latitude, longitude } = centre ?? {};
  const [suggestions, setSuggestions] = useState<Prediction[]>([]);
  const [outcome, setOutcome] = useState<{ term: string; hasFailed: boolean }>();
  const [search, isSearching] = useRequest(getAutoCompleteSuggestions, {
    latestWins: true,
    onDone: (found) => {
      if (found) setSuggestions(found);
      setOutcome({ term, hasFailed: !found });
    },
  });
  if (!term && suggestions.length) setSuggestions([]);

  const isDone = !isSearching && Boolean(term) && outcome?.term === term;
  const searchNow = () => search(term, latitude, longitude);
  const searchLater = useEffectEvent(searchNow);
  useEffect(() => {
    if (!term) return undefined;
    const timer = setTimeout(() => searchLater(), delayMs);
    return () => clearTimeout(timer);
  }, [term, delayMs, latitude, longitude]);
  const hasFailed = isDone && outcome.hasFailed;
  useAskOnNewNetwork(hasFailed, searchNow);

  return {
    suggestions,
    isSearching,
    hasFailed,
    /** Whether no place is known for the term. */
    isNotFound: isDone && !outcome.hasFailed && !suggestions.length,
    retry: searchNow,
  };
}
