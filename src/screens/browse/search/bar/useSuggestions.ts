import { useEffect, useRef, useState } from 'react';
import { useSearchQuerySuggestionsLazyQuery } from '@/api/operations.generated';
import { useThrottled } from '@/lib/useThrottled';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';

const MIN_LENGTH = 2;
const THROTTLE_MS = 600;

export interface SuggestionEntry {
  text: string;
  /** The text with its matching parts in `<em>`. */
  highlightHtml: string;
}

/** The server's suggestions for the typed text. Only the latest request counts. */
export function useSuggestions(text: string): SuggestionEntry[] {
  const [runQuery] = useSearchQuerySuggestionsLazyQuery();
  const [suggestions, setSuggestions] = useState<SuggestionEntry[]>([]);
  const latestRequest = useRef(0);
  const isTooShort = text.length < MIN_LENGTH;
  if (isTooShort && suggestions.length > 0) setSuggestions([]);

  const request = (searchTerm: string) => {
    latestRequest.current += 1;
    const id = latestRequest.current;
    runQuery({ variables: { searchTerm } }).then(
      ({ data }) => {
        if (id !== latestRequest.current) return;
        const entries = data?.searchQuerySuggestions?.querySuggestions ?? [];
        setSuggestions(
          entries.flatMap((entry) =>
            entry?.value ? { text: entry.objectId, highlightHtml: entry.value } : [],
          ),
        );
      },
      (error: unknown) => {
        if (id !== latestRequest.current) return;
        setSuggestions([]);
        LOG.warn(`SearchSuggestions: Search error: ${errorJson(error)}`);
      },
    );
  };
  const throttledRequest = useThrottled(request, THROTTLE_MS, { trailing: true });

  useEffect(() => {
    if (!isTooShort) return throttledRequest(text.trim());
    throttledRequest.cancel();
    latestRequest.current += 1;
  }, [text, isTooShort, throttledRequest]);

  return suggestions;
}
