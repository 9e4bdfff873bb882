/*
 * Stores what customers say about a delivered order: a star rating or a support report. Both
 * mutations look the order up among the customer's own and refuse it unless its stage is
 * `fulfilled`. Invalid input is answered with a `Failure` result, not thrown, and leaves the order
 * as it was.
 */
import { isDeepStrictEqual } from 'node:util';
import type { MutationResult, Resolvers } from '../../schema/types.generated.ts';
import { deliveredUnitsOf, issuesOf } from '../../world/feedback.ts';
import { findOwnOrder } from '../../world/ownOrders.ts';

const SUCCESS: MutationResult = { status: 'Success' };
const failure = (error: string): MutationResult => ({ status: 'Failure', error });
const NOT_DELIVERED = failure('The order has not been delivered');

export const feedbackResolvers: Resolvers = {
  Mutation: {
    rateOrder: (_parent, { orderRating }, context) => {
      const { orderId, status, rating } = orderRating;
      const order = findOwnOrder(context, orderId);
      if (order.stage !== 'fulfilled') return NOT_DELIVERED;
      if (status === 'Dismissed') {
        // A prompt closed on a second phone must not erase the stars.
        order.rating ??= { status };
        return SUCCESS;
      }
      // The first test covers missing stars as well as 0.
      if (!rating || rating < 1 || rating > 5) return failure('A rating has 1 to 5 stars');
      order.rating = { status, rating };
      return SUCCESS;
    },
    submitSupport: (_parent, { orderRating }, context) => {
      const { orderId, ...request } = orderRating;
      const order = findOwnOrder(context, orderId);
      if (order.stage !== 'fulfilled') return NOT_DELIVERED;
      // Looks for the first product entry with fewer than 1 unit or more than were delivered. One
      // such entry refuses the whole report before anything is stored.
      const impossible = issuesOf(request)
        .flatMap(({ products }) => products ?? [])
        .find(
          ({ sku, affectedOrderQuantity: units }) =>
            units < 1 || units > deliveredUnitsOf(order, sku),
        );
      if (impossible)
        return failure(`The order did not deliver these units of "${impossible.sku}"`);
      // A customer whose response was lost sends the same report again.
      const others = order.supportRequests?.filter((sent) => !isDeepStrictEqual(sent, request));
      // An equal earlier report was filtered out, so a repeat replaces it at the end of the list,
      // while a differing report is added.
      order.supportRequests = [...(others ?? []), request];
      return SUCCESS;
    },
  },
};
