// @ts-check

/** @typedef {import('../control/createControlHandler.ts').ControlState} ControlState */

/** @type {((state: ControlState) => void)[]} */
const listeners = [];
let lastStateJson = '';

/** Calls `render` with the server's state each time it changes. @param {(state: ControlState) => void} render */
export const onState = (render) => void listeners.push(render);

/** @param {ControlState} state */
function publish(state) {
  const json = JSON.stringify(state);
  if (json === lastStateJson) return;
  lastStateJson = json;
  for (const render of listeners) render(state);
}

/**
 * A GET, or with `body` a POST. Throws the server's message when it refuses.
 * @param {string} path
 * @param {object} [body]
 */
export async function request(path, body) {
  const response = await fetch(path, body && { method: 'POST', body: JSON.stringify(body) });
  const isJson = response.headers.get('content-type')?.includes('json');
  const content = isJson ? await response.json() : { message: await response.text() };
  if (!response.ok) throw new Error(content.message);
  return content;
}

export const refreshState = async () => publish(await request('/control'));

/** Runs a command of `server/control`. @param {string} command @param {object} input */
export const send = async (command, input) => publish(await request(`/control/${command}`, input));

/**
 * Sends the value of a text field, and shows a refusal as the field's validation message.
 * @param {HTMLInputElement} field
 * @param {string} command
 * @param {object} input
 */
export async function sendFrom(field, command, input) {
  try {
    await send(command, input);
  } catch (error) {
    field.setCustomValidity(/** @type {Error} */ (error).message);
    field.reportValidity();
    field.addEventListener('input', () => field.setCustomValidity(''), { once: true });
  }
}
