// @ts-check
import { announce, copyOf, element, fillList, on } from './dom.js';
import {
  choosePhone,
  deliverTo,
  forgetEverything,
  notify,
  restart,
  setNetwork,
  showBanner,
  showInApp,
  startSignedIn,
} from './phone.js';

/** @typedef {import('../http/control.ts').ControlState} ControlState */

const REFRESH_TIME = 1000;

/** @type {Record<string, string>} */
const stages = {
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

/** What brings an order to its next stage. @type {Record<string, string>} */
const steps = {
  placed: 'Pay',
  preparing: 'Pick',
  inDelivery: 'Send out',
  arrived: 'Arrive',
  delivered: 'Hand over',
  fulfilled: 'Close',
};

let drawn = '';

/** @param {ControlState} state */
function draw(state) {
  element('unreachable').hidden = true;
  if (JSON.stringify(state) === drawn) return;
  drawn = JSON.stringify(state);

  setNetwork(state.isOnline);
  element('network').checked = state.isOnline;
  element('payments').checked = state.acceptsPayments;
  element('rain').checked = state.isRaining;
  for (const input of element('doors').elements) input.checked = input.value === state.doors;

  fillList('people', state.people, ({ phoneNumber }) => phoneNumber, drawPerson);
  fillList('texts', state.textMessages.slice(-1), ({ sentAt }) => String(sentAt), drawText);
  fillList('orders', state.orders, ({ id }) => id, drawOrder);
  fillList('addresses', state.addresses, ({ name }) => name, drawAddress);
  fillList('vouchers', state.vouchers, (code) => code, drawVoucher);
  fillList('toggles', state.toggles, ({ name }) => name, drawToggle);
  element('no-orders').hidden = state.orders.length > 0;
}

/** @param {ControlState['people'][0]} person */
function drawPerson({ name, phoneNumber, hasOrdered }, row = copyOf('person')) {
  const [title, note] = row.querySelectorAll('b, small');
  title.textContent = name;
  note.textContent = hasOrdered ? 'Regular' : 'New here';
  row.lastElementChild.onclick = () => signIn(phoneNumber);
  return withCopy(row, phoneNumber, readable(phoneNumber));
}

/**
 * Has the button of a row show a text, and copy it when it is pressed.
 * @param {any} row
 * @param {string} text
 */
function withCopy(row, text, label = text) {
  const button = row.querySelector('button') ?? row;
  if (!button.matches('.copied')) button.textContent = label;
  button.dataset.copy = text;
  button.title = 'Copy';
  return row;
}

/** "+55 11 91234 5678", as people say it. @param {string} phoneNumber */
const readable = (phoneNumber) => phoneNumber.replace(/(...)(..)(.+)(....)$/, '$1 $2 $3 $4');

/** @param {ControlState['textMessages'][0]} message @param {any} [known] */
function drawText({ phoneNumber, text, code, sentAt }, known) {
  const isArriving = !known && Date.now() - sentAt < 5 * REFRESH_TIME;
  if (isArriving) showBanner('Text message', text, () => void copy(code));
  const row = known ?? copyOf('text');
  row.querySelector('small').textContent = `To ${readable(phoneNumber)}`;
  row.querySelector('p').textContent = text;
  return withCopy(row, code);
}

/** @param {ControlState['orders'][0]} order */
function drawOrder(order, row = copyOf('order')) {
  const { id, customer, total, stage, nextStage } = order;
  const [title, note] = row.querySelectorAll('b, small');
  const [move, cancel] = row.querySelectorAll('button');
  title.textContent = `${customer}, ${total}`;
  note.textContent = stages[stage] ?? stage;
  move.hidden = !nextStage;
  cancel.hidden = !order.canAbort;
  move.textContent = steps[nextStage ?? ''] ?? '';
  cancel.textContent = stage === 'paymentPending' ? 'Decline' : 'Cancel';
  move.onclick = () => send('move-order', { orderId: id });
  cancel.onclick = () => send('break-order', { orderId: id });
  return row;
}

/** @param {ControlState['addresses'][0]} place */
function drawAddress({ name, address }, button = document.createElement('button')) {
  button.textContent = name;
  button.onclick = () => deliverTo(address);
  return button;
}

/** @param {string} code */
const drawVoucher = (code, button = document.createElement('button')) => withCopy(button, code);

/** @param {ControlState['toggles'][0]} toggle */
function drawToggle({ name, enabled }, row = copyOf('toggle')) {
  row.querySelector('span').textContent = name.replace('tovu-app.', '').replaceAll('-', ' ');
  const input = row.querySelector('input');
  input.checked = enabled;
  input.onchange = () => send('set-toggle', { name, enabled: input.checked });
  return row;
}

/** @param {string} path @param {object} [body] */
async function ask(path, body) {
  const request = body && { method: 'POST', body: JSON.stringify(body) };
  const answer = await fetch(`/control/${path}`, request);
  const content = await answer.json();
  if (!answer.ok) throw new Error(content.message);
  return content;
}

/** Lets something happen outside. @param {string} command @param {object} input */
const send = async (command, input) => draw(await ask(command, input));

/**
 * Goes the way of any customer, reads the code from the text message and starts the app.
 * @param {string} phoneNumber
 */
async function signIn(phoneNumber) {
  /** @param {string} path @param {object} body */
  const post = (path, body) => fetch(path, { method: 'POST', body: JSON.stringify(body) });
  const sent = await post('/sign-in/send-code', { phoneNumber });
  if (!sent.ok) return showBanner('No code', await sent.text(), () => {});
  /** @type {ControlState} */
  const { textMessages } = await ask('');
  const code = textMessages.findLast((message) => message.phoneNumber === phoneNumber)?.code;
  const confirmed = await post('/sign-in/confirm', { phoneNumber, code });
  startSignedIn((await confirmed.json()).token);
}

async function refresh() {
  try {
    if (!document.hidden) draw(await ask(''));
  } catch {
    element('unreachable').hidden = false;
  }
  setTimeout(() => void refresh(), REFRESH_TIME);
}

/** @param {string} text */
async function copy(text) {
  await navigator.clipboard.writeText(text);
  announce(`${text} copied`);
}

/** @param {HTMLElement} target */
async function copyFrom(target) {
  const button = target.closest('button');
  if (!button?.dataset.copy) return;
  await copy(button.dataset.copy);
  const label = button.textContent;
  button.textContent = 'Copied';
  button.classList.add('copied');
  setTimeout(() => {
    button.textContent = label;
    button.classList.remove('copied');
  }, 1200);
}

for (const id of ['people', 'texts', 'vouchers']) on(id, 'click', copyFrom);

on('network', 'change', ({ checked }) => send('set-network', { isOnline: checked }));
on('payments', 'change', ({ checked }) => send('set-payments', { isAccepted: checked }));
on('rain', 'change', ({ checked }) => send('set-rain', { isRaining: checked }));
on('doors', 'change', ({ value }) => send('set-doors', { doors: value }));

/** What the product field offers. @type {{ sku: string; title: string }[]} */
let found = [];

on('product', 'input', async ({ value }) => {
  if (found.some(({ title }) => title === value)) return;
  found = await ask(`products?name=${encodeURIComponent(value)}`);
  element('found-products').replaceChildren(...found.map(({ title }) => new Option(title)));
});

on('stock', 'submit', async (_form, { submitter }) => {
  const product = found.find(({ title }) => title === element('product').value);
  const command = submitter.name === 'percent' ? 'set-discount' : 'set-stock';
  if (product) await send(command, { sku: product.sku, [submitter.name]: Number(submitter.value) });
  element('stock-result').textContent = product
    ? `${product.title}: ${submitter.dataset.result}`
    : 'Choose a product from the list';
});

on('message', 'submit', (_form, { submitter }) => {
  const text = element('message-text').value;
  if (submitter.value === 'push') notify(text, element('message-link').value);
  else showInApp(text);
});

on('restart', 'click', restart);
on('start-over', 'click', async () => {
  await send('reset', {});
  forgetEverything();
});

on('os', 'change', ({ value }) => {
  history.replaceState(null, '', value === 'ios' ? '?os=ios' : '/');
  choosePhone(value);
});
const chosenPhone = new URLSearchParams(location.search).get('os') === 'ios' ? 'ios' : 'android';
for (const input of element('os').elements) input.checked = input.value === chosenPhone;
choosePhone(chosenPhone);
await refresh();
