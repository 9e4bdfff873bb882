import { type SupportRequest, issuesOf } from '../world/feedback.ts';
import { type Order, personOf } from '../world/orders.ts';
import type { World } from '../world/world.ts';

function describeRequest(world: World, request: SupportRequest): string[] {
  const lines = issuesOf(request).map(({ type, products }) => {
    const names = products?.map(
      ({ sku, affectedOrderQuantity }) =>
        `${affectedOrderQuantity} × ${world.products.get(sku)?.title ?? sku}`,
    );
    return names?.length ? `${type}: ${names.join(', ')}` : type;
  });
  const comment = request.otherIssue?.reason;
  if (comment) lines.push(`“${comment}”`);
  return lines.length ? lines : ['No details given'];
}

function describeReport(world: World, order: Order, requests: SupportRequest[]) {
  return {
    orderId: order.id,
    customer: personOf(world, order).profile?.firstName ?? '',
    stars: order.rating?.status === 'Rated' ? order.rating.rating : 0,
    lines: requests.flatMap((request) => describeRequest(world, request)),
  };
}

/** What customers have reported to support, order by order. */
export const describeFeedback = (world: World) => ({
  reports: [...world.orders.values()]
    .flatMap((order) =>
      order.supportRequests ? describeReport(world, order, order.supportRequests) : [],
    )
    .toReversed(),
});
