// @ts-check
import { onState, send, sendFrom } from '../controlApi.js';
import { copyOf, element, fillList, on, showValue } from '../dom.js';

/** @typedef {import('../controlApi.js').ControlState} ControlState */

const PATHS = ['/sign-in/send-code', '/sign-in/confirm', '/api/frontend', '/pictures'];

/** @param {ControlState['faults'][0]} fault */
function renderFault({ kind, operation, count }) {
  const row = copyOf('fault');
  const requests = count === 1 ? 'Next request' : `Next ${count} requests`;
  // The label comes from the form's own list of kinds, so each kind that the server reports needs
  // an option with that value there.
  row.querySelector('b').textContent = element('fault-kind').querySelector(
    `[value="${kind}"]`,
  ).text;
  // The form sends `*` for a blank operation, so the row then names none: "Next 3 requests"
  // instead of "Next 3 requests for /pictures".
  row.querySelector('small').textContent =
    operation === '*' ? requests : `${requests} for ${operation}`;
  return row;
}

/** @param {string} name */
const renderOption = (name, option = new Option(name)) => option;

/** @param {ControlState['people'][0]} person */
function renderCustomer({ name, phoneNumber }, button = document.createElement('button')) {
  button.textContent = name;
  button.onclick = async () => {
    // A refusal throws here, so the text below appears only after the server has accepted the
    // command.
    await send('expire-token', { customer: phoneNumber });
    element('expiry-result').textContent = `${name}’s token has expired`;
  };
  return button;
}

onState(({ faults, seenOperations, people, minVersion }) => {
  // Drawn anew at each state, unlike the keyed lists below: two faults may be alike in kind,
  // operation and count, which leaves nothing to tell them apart.
  element('faults').replaceChildren(...faults.map(renderFault));
  element('clear-faults').hidden = faults.length === 0;
  element('fault-badge').textContent = faults.length ? `${faults.length} waiting` : '';
  fillList('operations', [...seenOperations, ...PATHS], (name) => name, renderOption);
  fillList('expire-token', people, ({ phoneNumber }) => phoneNumber, renderCustomer);
  // No minimum version shows as an empty field, and a field that has the focus is left alone.
  showValue(element('min-version'), minVersion ?? '');
});

on('add-fault', 'submit', () =>
  sendFrom(element('fault-operation'), 'add-fault', {
    kind: element('fault-kind').value,
    operation: element('fault-operation').value.trim() || '*',
    count: element('fault-count').valueAsNumber,
  }),
);
// Typing in the operation field clears a refusal, but another kind may resolve it too. Until the
// message is cleared, the browser's validation holds back the next submit.
on('fault-kind', 'change', () => element('fault-operation').setCustomValidity(''));
on('clear-faults', 'click', () => send('clear-faults', {}));
on('min-version', 'change', (field) =>
  sendFrom(field, 'set-min-version', { version: field.value }),
);
