// @ts-check
import { choose, element, on } from '../dom.js';
import { postToApp, restart, returnToApp, showBanner } from '../phone.js';

// The played phone reads these two entries: see `src/platform/push/push.ts`.
const PERMISSION_KEY = 'phone.permission.notifications';
const LAUNCH_KEY = 'phone.launchNotification';

/** @param {string} text */
function campaignPush(text) {
  // An empty field becomes `undefined`, so that `JSON.stringify` leaves `ab_uri` out.
  const link = element('message-link').value || undefined;
  return { payload: { title: 'Tovu', body: text, ab_uri: link } };
}

/** By the value of each button. @type {Record<string, (text: string) => void>} */
const ways = {
  push: (text) => postToApp({ kind: 'push received', notification: campaignPush(text) }),
  cold(text) {
    // Stored before the restart, so that the entry is there when the app starts.
    localStorage.setItem(LAUNCH_KEY, JSON.stringify(campaignPush(text)));
    restart();
  },
  'in-app'(text) {
    const extras = { campaignId: 'control-page', campaignName: text };
    // The message travels as JSON text inside the posted object, unlike the other kinds.
    const message = JSON.stringify({ type: 'modal', message: text, extras, btns: [{ id: 0 }] });
    postToApp({ kind: 'in-app message', message });
  },
  card: (text) => postToApp({ kind: 'content card', text }),
  chat(text) {
    // Two messages: the chat text itself, then a push about it, which carries a `name` where a
    // campaign has its link.
    postToApp({ kind: 'chat message', text });
    const payload = { title: 'Tovu', body: text, name: 'kustomer.app.chat.message.send' };
    postToApp({ kind: 'push received', notification: { payload } });
  },
};

on('message', 'submit', (_form, { submitter }) =>
  ways[submitter.value]?.(element('message-text').value),
);

window.addEventListener('message', ({ origin, data }) => {
  // Takes only what a page of this origin posts, and of that only pushes that were presented.
  if (origin !== location.origin || data?.kind !== 'push presented') return;
  const { notification } = data;
  const { title, body } = notification.payload;
  // A tap returns the same notification to the app, so its link or name is still there when it is
  // opened.
  showBanner(title, body, () => postToApp({ kind: 'push opened', notification }));
});

/**
 * Nothing stored counts as denied. The fallback has quotes of its own because it is parsed as
 * JSON.
 */
const showPermission = () =>
  choose('push-permission', JSON.parse(localStorage.getItem(PERMISSION_KEY) ?? '"denied"'));
showPermission();
window.addEventListener('storage', showPermission);
// Reads the entry again after each restart, when the app may have changed it.
on('app', 'load', showPermission);

on('push-permission', 'change', ({ value }) => {
  localStorage.setItem(PERMISSION_KEY, JSON.stringify(value));
  returnToApp();
});
