// @ts-check
import { announce, element, on } from './dom.js';

/** @typedef {import('../../src/platform/browser/outsideMessages.ts').OutsideMessage} OutsideMessage */

const BANNER_DURATION_MS = 8000;

const frame = element('app');
const phone = element('phone');

/** @param {OutsideMessage} message */
export const postToApp = (message) => frame.contentWindow.postMessage(message, location.origin);

/** Reloads the app on the selected phone, launched by the link `tovu://<path>` when one is given. */
export function restart(path = '') {
  const url = new URL(`/app/${path}`, location.origin);
  if (phone.dataset.os === 'ios') url.searchParams.set('os', 'ios');
  // `replace` keeps restarts out of the browser's history.
  frame.contentWindow.location.replace(url);
}

/** @param {string} os "android" or "ios" */
export function choosePhone(os) {
  phone.dataset.os = os;
  restart();
}

/** The app takes the Escape key as Android's back button. */
function pressBack() {
  if (phone.dataset.os !== 'android') return;
  const { KeyboardEvent, document } = frame.contentWindow;
  document.body?.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
}
on('back', 'click', pressBack);
window.addEventListener('keyup', ({ key }) => key === 'Escape' && pressBack());

/** Sends the app to the background and back, as a visit to the system's settings does. */
export function returnToApp() {
  const { document, Event } = frame.contentWindow;
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: 'hidden' });
  document.dispatchEvent(new Event('visibilitychange'));
  delete document.visibilityState;
  document.dispatchEvent(new Event('visibilitychange'));
}

let isOnline = true;

/** @param {boolean} online */
export function setNetwork(online) {
  const { navigator, Event, dispatchEvent } = frame.contentWindow;
  const wasOnline = navigator.onLine;
  isOnline = online;
  if (wasOnline === online) return;
  Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => isOnline });
  dispatchEvent(new Event(online ? 'online' : 'offline'));
}
on('app', 'load', () => setNetwork(isOnline));

/**
 * Stores the address as the app's last used one and restarts the app, which then looks up its hub.
 * @param {object} deliveryAddress
 */
export function deliverTo(deliveryAddress) {
  const stored = JSON.parse(localStorage.getItem('appData') ?? '{}');
  localStorage.setItem('appData', JSON.stringify({ ...stored, deliveryAddress }));
  restart();
}

/** Stores the sign-in token and restarts the app. @param {string} token */
export function startSignedIn(token) {
  localStorage.setItem('signIn.token', token);
  restart();
}

/** @returns {string} The locale that the app starts in. */
export const storedLocale = () =>
  JSON.parse(localStorage.getItem('localeConfigKey') ?? 'null')?.locale ?? 'pt-BR';

/** Stores the language, as the app's own sheet does, and restarts. @param {string} locale */
export function startInLanguage(locale) {
  const [languageCode] = locale.split('-');
  localStorage.setItem('localeConfigKey', JSON.stringify({ locale, languageCode }));
  restart();
}

/** Clears the app's storage, as on a fresh install. */
export function forgetEverything() {
  localStorage.clear();
  restart();
}

let bannerTimer = 0;
let onBannerTap = () => {};

function hideBanner() {
  clearTimeout(bannerTimer);
  element('banner').hidden = true;
}

/**
 * Shows a notification banner over the app.
 * @param {string} title
 * @param {string} text
 * @param {() => void} onTap
 */
export function showBanner(title, text, onTap) {
  hideBanner();
  onBannerTap = onTap;
  element('banner-title').textContent = title;
  element('banner-text').textContent = text;
  element('banner').hidden = false;
  announce(`${title}: ${text}`);
  bannerTimer = window.setTimeout(hideBanner, BANNER_DURATION_MS);
}

on('banner', 'click', () => {
  hideBanner();
  onBannerTap();
});
