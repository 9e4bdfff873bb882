// @ts-check
import { onState, request, send } from '../controlApi.js';
import { choose, element, on } from '../dom.js';

// Runs with the control state and copies it into the form, so what the controls show follows the
// state rather than the last click.
onState(({ doors, serving, deliveryMode }) => {
  choose('doors', doors);
  // Boxes are matched by their name attribute, which must equal the assortment name; one missing
  // from `serving` is unchecked.
  for (const box of element('serving').elements) box.checked = serving.includes(box.name);
  choose('delivery-mode', deliveryMode);
});

on('doors', 'change', ({ value }) => send('set-doors', { doors: value }));
on('serving', 'change', ({ name, checked }) =>
  send('set-serving', { assortment: name, isServing: checked }),
);
on('delivery-mode', 'change', ({ value }) => send('set-delivery-mode', { mode: value }));

/** @type {{ sku: string; title: string }[]} */
let suggestions = [];

on('product', 'input', async ({ value }) => {
  // A value equal to a suggested title needs no new search, and `suggestions` stays as it is for
  // the submit handler to find the sku.
  if (suggestions.some(({ title }) => title === value)) return;
  suggestions = await request(`/control/products?name=${encodeURIComponent(value)}`);
  element('found-products').replaceChildren(...suggestions.map(({ title }) => new Option(title)));
});

on('stock', 'submit', async (_form, { submitter }) => {
  const product = suggestions.find(({ title }) => title === element('product').value);
  const command = submitter.name === 'percent' ? 'set-discount' : 'set-stock';
  // The pressed button names the field: one called percent with value 20 sends `{ sku, percent: 20
  // }` as set-discount.
  if (product) await send(command, { sku: product.sku, [submitter.name]: Number(submitter.value) });
  element('stock-result').textContent = product
    ? `${product.title}: ${submitter.dataset.result}`
    : 'Choose a product from the list';
});
