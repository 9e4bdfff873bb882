// @ts-check
import { onState, send } from '../controlApi.js';
import { copyOf, element, fillList, on } from '../dom.js';

/** @type {Record<string, string>} */
const stageLabels = {
  paymentPending: 'Waiting for the payment',
  placed: 'Placed',
  preparing: 'Being picked',
  inDelivery: 'On its way',
  arrived: 'At the door',
  delivered: 'Delivered',
  fulfilled: 'Closed',
  paymentFailed: 'Payment failed',
  cancelled: 'Cancelled and refunded',
};

/** By the stage that the button advances to. @type {Record<string, string>} */
const buttonLabels = {
  placed: 'Pay',
  preparing: 'Pick',
  inDelivery: 'Send out',
  arrived: 'Arrive',
  delivered: 'Hand over',
  fulfilled: 'Close',
};

/** @param {import('../controlApi.js').ControlState['orders'][0]} order */
function renderOrder(order, row = copyOf('order')) {
  const { id, customer, total, stage, nextStage, canAbort, pixCode } = order;
  // Both lookups return elements in the order of the template, so moving them there swaps their
  // roles here.
  const [title, note] = row.querySelectorAll('b, small');
  const [advance, abort] = row.querySelectorAll('button');
  title.textContent = `${customer}, ${total}`;
  // A stage without a label shows under its own name.
  note.textContent = stageLabels[stage] ?? stage;
  advance.hidden = !nextStage;
  abort.hidden = !canAbort;
  // A PIX code takes precedence over the next stage: with a code, an order that would advance to
  // `placed` reads "Pay the PIX code" rather than "Pay". Without a next stage the label is empty
  // and the button hidden.
  advance.textContent = pixCode ? 'Pay the PIX code' : (buttonLabels[nextStage ?? ''] ?? '');
  abort.textContent = stage === 'paymentPending' ? 'Decline' : 'Cancel';
  // The handlers are replaced at each draw, because the row outlives the stage and the code that
  // they were made for.
  advance.onclick = () =>
    pixCode ? send('pay-pix', { code: pixCode }) : send('move-order', { orderId: id });
  // One command serves both labels: only the wording depends on whether the payment is still
  // pending.
  abort.onclick = () => send('break-order', { orderId: id });
  return row;
}

on('fill-slot', 'click', () => send('fill-slot', {}));

onState(({ orders, canFillSlot }) => {
  // The button follows the server's state, so it is enabled only while there is a slot to fill.
  element('fill-slot').disabled = !canFillSlot;
  fillList('orders', orders, ({ id }) => id, renderOrder);
  element('no-orders').hidden = orders.length > 0;
  element('orders-hint').hidden = orders.length === 0;
});
