// @ts-check
import { onState, sendFrom } from '../controlApi.js';
import { copyOf, element, fillList, on, showValue } from '../dom.js';

/** @type {import('../controlApi.js').ControlState['hubs']} */
let hubs = [];

/**
 * The field's value, in the type of the setting's current one.
 * @param {HTMLInputElement} field
 * @param {unknown} current
 */
function valueOf(field, current) {
  // The type comes from the server's value because an input mostly yields text. A list is shown as
  // "10,20.5" and read back as the numbers 10 and 20.5; a text without digits gives an empty list.
  if (typeof current === 'boolean') return field.checked;
  if (typeof current === 'number') return field.valueAsNumber;
  return Array.isArray(current) ? (field.value.match(/[\d.]+/g)?.map(Number) ?? []) : field.value;
}

/** @param {[string, unknown]} setting @param {any} [known] */
function renderSetting([name, value], known) {
  const row = known ?? copyOf(typeof value === 'boolean' ? 'toggle' : 'setting');
  const field = row.querySelector('input');
  row.querySelector('span').textContent = name;
  // `valueOf` reads `valueAsNumber`, which is `NaN` on a plain text input.
  if (typeof value === 'number') field.type = 'number';
  if (typeof value === 'boolean') field.checked = value;
  else showValue(field, String(value));
  // Replaced at each draw, so that it holds the latest value. The hub is read when the field
  // changes, because rows are kept by setting name and may have been created for another hub.
  field.onchange = () =>
    sendFrom(field, 'set-hub-settings', {
      hubId: element('settings-hub').value,
      settings: { [name]: valueOf(field, value) },
    });
  return row;
}

function renderSettings() {
  // When no hub matches the selection, the settings are empty and the list is cleared.
  const { settings = {} } = hubs.find(({ id }) => id === element('settings-hub').value) ?? {};
  const filter = element('settings-filter').value.trim().toLowerCase();
  const shown = Object.entries(settings).filter(([name]) => name.toLowerCase().includes(filter));
  fillList('settings', shown, ([name]) => name, renderSetting);
}

/** @param {(typeof hubs)[0]} hub */
const renderHub = ({ id, city }, option = new Option(city, id)) => option;

onState((state) => {
  hubs = state.hubs;
  // Must come before `renderSettings`, which reads the selected hub: the select has no value until
  // it has options.
  fillList('settings-hub', hubs, ({ id }) => id, renderHub);
  renderSettings();
});

on('settings-hub', 'change', renderSettings);
on('settings-filter', 'input', renderSettings);
