import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

/** In characters, well above the longest legal page. Drawing megabytes of text blocks the app. */
const MAX_TEXT = 200_000;

/** Cuts the texts of each response to a length that a screen can show. */
export const textLimitLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(tap((response) => cutTexts(response as Record<string, unknown>))),
);

function cutTexts(record: Record<string, unknown>): void {
  for (const key in record) {
    const value = record[key];
    if (typeof value === 'string') {
      if (value.length > MAX_TEXT) record[key] = `${value.slice(0, MAX_TEXT)}…`;
    } else if (typeof value === 'object' && value !== null) {
      cutTexts(value as Record<string, unknown>);
    }
  }
}
