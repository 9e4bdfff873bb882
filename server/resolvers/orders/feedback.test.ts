// @vitest-environment node
import { expect, test } from 'vitest';
import { describeFeedback } from '../../control/feedback.ts';
import type { OrderStage } from '../../rules/orderStages.ts';
import { createAsk } from '../../testing/ask.ts';
import { openSession } from '../../testing/customers.ts';
import { placeOrder } from '../../testing/orders.ts';
import { createWorld } from '../../world/world.ts';

/**
 * Both mutations alias their field to `result`, so `send` can read the status from the same path.
 */
const RATE =
  'mutation ($input: OrderRatingInput!) { result: rateOrder(orderRating: $input) { status } }';
const REPORT =
  'mutation ($input: SupportInput!) { result: submitSupport(orderRating: $input) { status } }';
const NEWEST =
  '{ orderHistories(first: 1, filter: { status: "Fulfilled" }) { rating { status rating } } }';

/**
 * Builds a separate world with one order for each call. `Object.assign` changes the placed order
 * itself, so the server sees the given stage without the order passing through the earlier ones.
 */
function withOrder(stage: OrderStage = 'fulfilled') {
  const world = createWorld();
  const { person } = openSession(world, 'Ana');
  const ask = createAsk(world, person.id);
  const order = Object.assign(placeOrder(world, person.id), { stage });
  const send = async (mutation: string, input: object) =>
    (await ask(mutation, { input: { orderId: order.id, ...input } })).data.result.status;
  return { world, ask, send, sku: order.units[0]?.sku ?? '' };
}

/**
 * `rated()` without an argument stands for a rating whose stars were left out.
 */
const rated = (rating?: number) => ({ status: 'Rated', rating });
const dismissed = { status: 'Dismissed' };
const unrated = { status: 'Unrated', rating: null };

// Each row holds the inputs in sending order, the status of the last one and the rating the order
// history shows afterwards.
test.each([
  ['a dismissal is stored', [dismissed], 'Success', { ...dismissed, rating: null }],
  ['the last stars count', [dismissed, rated(2), rated(4)], 'Success', rated(4)],
  ['a dismissal keeps the stars', [rated(2), dismissed], 'Success', rated(2)],
  ['six stars are refused', [rated(6)], 'Failure', unrated],
  ['a rating without stars is refused', [rated()], 'Failure', unrated],
])('%s', async (_name, inputs, lastStatus, rating) => {
  const { ask, send } = withOrder();
  let status = '';
  // The inputs go out one after another because the result depends on their order: stars before a
  // dismissal survive it.
  for (const input of inputs) status = await send(RATE, input);
  expect(status).toBe(lastStatus);
  expect((await ask(NEWEST)).data.orderHistories).toEqual([{ rating }]);
});

test('an order on its way can be neither rated nor reported', async () => {
  // The empty report is enough here, since the stage is checked before the contents.
  const { send } = withOrder('inDelivery');
  expect([await send(RATE, rated(5)), await send(REPORT, {})]).toEqual(['Failure', 'Failure']);
});

test('a report reaches the page once, unless it names more units than were delivered', async () => {
  const { world, send, sku } = withOrder();
  const report = (affectedOrderQuantity: number) =>
    send(REPORT, {
      productIssues: {
        issues: [{ type: 'Temperature', products: [{ sku, affectedOrderQuantity }] }],
      },
      otherIssue: { reason: 'Chegou quente' },
    });
  // Two units exceed the single one delivered, so the first report fails. The other two are
  // identical and both succeed, yet they count as one.
  expect([await report(2), await report(1), await report(1)]).toEqual([
    'Failure',
    'Success',
    'Success',
  ]);
  // `toMatchObject` also compares the array's length, so a refused or duplicated report in the
  // list would fail the test.
  expect(describeFeedback(world).reports).toMatchObject([
    {
      customer: 'Ana',
      lines: [`Temperature: 1 × ${world.products.get(sku)?.title}`, '“Chegou quente”'],
    },
  ]);
});
