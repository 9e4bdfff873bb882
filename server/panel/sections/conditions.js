// @ts-check
import { onState, send } from '../controlApi.js';
import { choose, element, on } from '../dom.js';
import { setNetwork } from '../phone.js';

// Setting `checked` from code fires no change event, so showing a state sends no command back.
onState(({ isOnline, acceptsPayments, slowdown }) => {
  setNetwork(isOnline);
  element('network').checked = isOnline;
  element('payments').checked = acceptsPayments;
  choose('slowdown', slowdown);
});

// The reply is the new state, which passes through the listener above and so reaches the app.
on('network', 'change', ({ checked }) => send('set-network', { isOnline: checked }));
on('payments', 'change', ({ checked }) => send('set-payments', { isAccepted: checked }));
on('slowdown', 'change', ({ value }) => send('set-slowdown', { cause: value }));
