// @ts-check
import { makeCopyButton } from '../clipboard.js';
import { onState } from '../controlApi.js';
import { copyOf, fillList } from '../dom.js';
import { deliverTo } from '../phone.js';

/** @param {import('../controlApi.js').ControlState['addresses'][0]} example */
function renderAddress({ name, address }, button = document.createElement('button')) {
  button.textContent = name;
  button.onclick = () => deliverTo(address);
  return button;
}

onState(({ addresses }) => fillList('addresses', addresses, ({ name }) => name, renderAddress));

/** @param {import('../controlApi.js').ControlState['searches'][0]} search */
function renderSearch({ text, outcome }, row = copyOf('search')) {
  makeCopyButton(row.querySelector('button'), text);
  row.querySelector('small').textContent = outcome;
  return row;
}

onState(({ searches }) => fillList('searches', searches, ({ text }) => text, renderSearch));
