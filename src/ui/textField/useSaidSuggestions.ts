import { useEffect, useEffectEvent } from 'react';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';

/** Not after each letter of somebody who types on. */
const REST_MS = 500;

/** Has screen readers say how many suggestions stand under a search field, whenever they change. */
export function useSaidSuggestions(suggestions: readonly string[]): void {
  const t = useText();
  const count = suggestions.length;
  const say = useEffectEvent(() =>
    announce(t('{count, plural, one {# suggestion} other {# suggestions}}', { count })),
  );
  const shown = suggestions.join('\n');
  useEffect(() => {
    if (!shown) return undefined;
    const timer = setTimeout(() => say(), REST_MS);
    return () => clearTimeout(timer);
  }, [shown]);
}
