import { ApolloLink, HttpLink } from '@apollo/client';
import { readServerClock } from './serverClock';

/**
 * Calls `onResponseBegins` of the context as soon as the server responds, with the time that this took.
 * Over a slow network, a large response may still take long to arrive.
 */
export const httpLink = new ApolloLink((operation, forward) => {
  const link = new HttpLink({
    fetch: async (url, options) => {
      const sentAt = Date.now();
      const response = await fetch(url, options);
      const receivedAt = Date.now();
      readServerClock(response.headers.get('date'), sentAt, receivedAt);
      operation.getContext().onResponseBegins?.(receivedAt - sentAt);
      return response;
    },
  });
  return link.request(operation, forward);
});
