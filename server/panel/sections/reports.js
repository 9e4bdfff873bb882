// @ts-check
import { onState } from '../controlApi.js';
import { copyOf, element, fillList } from '../dom.js';

/** @param {import('../controlApi.js').ControlState['reports'][0]} report */
function renderReport({ orderId, customer, stars, lines }, row = copyOf('report')) {
  const [title, details] = row.querySelectorAll('b, small');
  // Shows the last 12 characters of the id, or all of a shorter one; 4 stars give "★★★★".
  title.textContent = `${customer}, #${orderId.slice(-12)} ${'★'.repeat(stars)}`;
  // Set as text, so markup in a line is shown and not parsed.
  details.textContent = lines.join('\n');
  return row;
}

onState(({ reports }) => {
  fillList('reports', reports, ({ orderId }) => orderId, renderReport);
  element('reports-card').hidden = reports.length === 0;
});
