// @ts-check
import { makeCopyButton } from '../clipboard.js';
import { onState } from '../controlApi.js';
import { copyOf, fillList } from '../dom.js';
import { deliverTo } from '../phone.js';

/** @param {import('../controlApi.js').ControlState['addresses'][0]} example */
function renderAddress({ name, address }, button = document.createElement('button')) {
  button.textContent = name;
  // Assigned rather than added as a listener: the button is kept from one state to the next, and
  // listeners would pile up.
  button.onclick = () => deliverTo(address);
  return button;
}

onState(({ addresses }) => fillList('addresses', addresses, ({ name }) => name, renderAddress));

/** @param {import('../controlApi.js').ControlState['searches'][0]} search */
function renderSearch({ text, outcome }, row = copyOf('search')) {
  // On a kept row this returns early, as the button has its handler already. The text is the row's
  // key, so only the outcome can differ.
  makeCopyButton(row.querySelector('button'), text);
  row.querySelector('small').textContent = outcome;
  return row;
}

/** @param {{ text: string }} search */
const renderFirstSearch = ({ text }, button = document.createElement('button')) =>
  makeCopyButton(button, text);

onState(({ searches }) => {
  // Without any search both slices are empty, which empties both lists.
  fillList('first-search', searches.slice(0, 1), ({ text }) => text, renderFirstSearch);
  fillList('searches', searches.slice(1), ({ text }) => text, renderSearch);
});
