import { useEffect, useEffectEvent, useRef } from 'react';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';

const REST_MS = 500;

/**
 * Has screen readers say how many suggestions stand under a search field, whenever they change. It
 * waits until `typed` has rested too, so as not to talk over somebody who types on.
 */
export function useSaidSuggestions(suggestions: readonly string[], typed = ''): void {
  const t = useText();
  const count = suggestions.length;
  const shown = suggestions.join('\n');
  const lastSaid = useRef('');
  const say = useEffectEvent(() => {
    lastSaid.current = shown;
    announce(t('{count, plural, one {# suggestion} other {# suggestions}}', { count }));
  });
  useEffect(() => {
    if (!shown || shown === lastSaid.current) return undefined;
    const timer = setTimeout(() => say(), REST_MS);
    return () => clearTimeout(timer);
  }, [shown, typed]);
}
