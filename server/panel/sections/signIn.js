// @ts-check
import { copy, makeCopyButton } from '../clipboard.js';
import { onState, request, send } from '../controlApi.js';
import { copyOf, element, fillList, on } from '../dom.js';
import { showBanner, startSignedIn } from '../phone.js';

/** @typedef {import('../controlApi.js').ControlState} ControlState */

/** An older message, such as one from before a page reload, gets no banner. */
const BANNER_MAX_AGE_MS = 5000;

/** As "+55 11 91234 5678". @param {string} phoneNumber */
const formatPhone = (phoneNumber) => phoneNumber.replace(/(...)(..)(.+)(....)$/, '$1 $2 $3 $4');

/** Requests a code, confirms it and restarts the app with the token. @param {string} phoneNumber */
async function signIn(phoneNumber) {
  try {
    const { verificationId } = await request('/sign-in/send-code', { phoneNumber });
    /** @type {ControlState} */
    const { textMessages } = await request('/control');
    const code = textMessages.findLast((message) => message.phoneNumber === phoneNumber)?.code;
    const { token } = await request('/sign-in/confirm', { verificationId, code });
    startSignedIn(token);
  } catch (error) {
    const reason =
      error instanceof TypeError ? 'No connection' : /** @type {Error} */ (error).message;
    showBanner('Sign-in failed', reason, () => {});
  }
}

/** @param {ControlState['people'][0]} person */
function renderPerson({ name, phoneNumber, note }, row = copyOf('person')) {
  const [title, subtitle] = row.querySelectorAll('b, small');
  const [number, signInButton] = row.querySelectorAll('button');
  title.textContent = name;
  subtitle.textContent = note;
  // Without the dial code, which the app's phone field adds itself.
  makeCopyButton(number, phoneNumber.slice(3), formatPhone(phoneNumber));
  signInButton.onclick = () => signIn(phoneNumber);
  return row;
}

/** @param {ControlState['textMessages'][0]} message @param {number} serverTime */
function createTextMessage({ phoneNumber, text, code, sentAt }, serverTime) {
  const isNew = serverTime - sentAt < BANNER_MAX_AGE_MS;
  if (isNew) showBanner('Text message', text, () => void copy(code));
  const row = copyOf('text');
  row.querySelector('small').textContent = `To ${formatPhone(phoneNumber)}`;
  row.querySelector('p').textContent = text;
  makeCopyButton(row.querySelector('button'), code);
  return row;
}

on('code-retrieval', 'change', ({ checked }) => send('set-code-retrieval', { isOn: checked }));

onState(({ people, textMessages, retrievesCodes, clockOffsetMs }) => {
  element('code-retrieval').checked = retrievesCodes;
  fillList('people', people, ({ phoneNumber }) => phoneNumber, renderPerson);
  fillList(
    'texts',
    textMessages.slice(-1),
    ({ sentAt }) => String(sentAt),
    (message, row) => row ?? createTextMessage(message, Date.now() + clockOffsetMs),
  );
});
