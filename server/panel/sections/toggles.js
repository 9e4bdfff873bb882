// @ts-check
import { onState, send } from '../controlApi.js';
import { copyOf, fillList } from '../dom.js';

/** @param {import('../controlApi.js').ControlState['toggles'][0]} toggle */
function renderToggle({ name, enabled }, row = copyOf('toggle')) {
  // For display only: `tovu-app.dark-mode` reads `dark mode`, while `send` below gets the full
  // name.
  row.querySelector('span').textContent = name.replace('tovu-app.', '').replaceAll('-', ' ');
  const input = row.querySelector('input');
  input.checked = enabled;
  // Assigning `onchange` replaces any earlier handler, so a row that is rendered twice still sends
  // once.
  input.onchange = () => send('set-toggle', { name, enabled: input.checked });
  return row;
}

onState(({ toggles }) => fillList('toggles', toggles, ({ name }) => name, renderToggle));
