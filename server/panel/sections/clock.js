// @ts-check
import { onState, send } from '../controlApi.js';
import { element, on } from '../dom.js';

/** Such as "1 d 2 h 10 min". @param {number} minutes */
const formatDuration = (minutes) =>
  Object.entries({ d: minutes / 1440, h: (minutes / 60) % 24, min: minutes % 60 })
    .filter(([, amount]) => amount >= 1)
    .map(([unit, amount]) => `${Math.floor(amount)} ${unit}`)
    .join(' ');

// An offset of 0 shows the explanation instead. For 94,200,000 ms, the 1570 minutes read "1 d 2 h
// 10 min".
onState(({ clockOffsetMs }) => {
  element('clock-offset').textContent = clockOffsetMs
    ? `The server is ${formatDuration(clockOffsetMs / 60_000)} ahead of the phone.`
    : 'Moves the server’s clock: orders advance, codes and slots expire.';
});

// The value of the pressed button is the number of minutes, and the state that comes back updates
// the text above.
on('advance-clock', 'submit', (_form, { submitter }) =>
  send('advance-clock', { minutes: Number(submitter.value) }),
);
