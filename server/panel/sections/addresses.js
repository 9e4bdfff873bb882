// @ts-check
import { onState } from '../controlApi.js';
import { fillList } from '../dom.js';
import { deliverTo } from '../phone.js';

/** @param {import('../controlApi.js').ControlState['addresses'][0]} example */
function renderAddress({ name, address }, button = document.createElement('button')) {
  button.textContent = name;
  button.onclick = () => deliverTo(address);
  return button;
}

onState(({ addresses }) => fillList('addresses', addresses, ({ name }) => name, renderAddress));
