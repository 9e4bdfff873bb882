import { useEffect, useState } from 'react';
import { useSearchQuerySuggestionsQuery } from '@/api/operations.generated';
import { useThrottled } from '@/lib/useThrottled';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { useShownResponse } from '../useShownResponse';

const MIN_LENGTH = 2;
const THROTTLE_MS = 600;

export interface SuggestionEntry {
  text: string;
  /** The text with its matching parts in `<em>`. */
  highlightHtml: string;
}

/** The server's suggestions for the typed text. */
export function useSearchSuggestions(text: string): SuggestionEntry[] {
  const [searchTerm, setSearchTerm] = useState('');
  const searchSoon = useThrottled(setSearchTerm, THROTTLE_MS, { trailing: true });
  const isTooShort = text.length < MIN_LENGTH;
  if (isTooShort && searchTerm) setSearchTerm('');
  useEffect(() => {
    if (isTooShort) searchSoon.cancel();
    else searchSoon(text.trim());
  }, [text, isTooShort, searchSoon]);

  const query = useSearchQuerySuggestionsQuery({ variables: { searchTerm }, skip: !searchTerm });
  const { error } = query;
  useEffect(() => {
    if (error) LOG.warn(`SearchSuggestions: Search error: ${errorJson(error)}`);
  }, [error]);
  const entries = useShownResponse(query)?.searchQuerySuggestions?.querySuggestions ?? [];
  return entries.flatMap((entry) =>
    entry?.value ? { text: entry.objectId, highlightHtml: entry.value } : [],
  );
}
