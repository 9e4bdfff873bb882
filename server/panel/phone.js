// @ts-check
import { announce, element, on } from './dom.js';

/** @typedef {import('../../src/platform/browser/outsideMessages.ts').OutsideMessage} OutsideMessage */

const BANNER_TIME = 8000;

const frame = element('app');
const phone = element('phone');

/** @param {OutsideMessage} message */
const tellApp = (message) => frame.contentWindow.postMessage(message, location.origin);

/** @param {string} color What the app shows at its edges, where the phone's bars lie over it */
function colorBars(color) {
  phone.style.setProperty('--app-color', color);
  phone.classList.toggle('colored', !/^#fff/i.test(color));
}

on('app', 'load', () => {
  const page = frame.contentDocument.querySelector('meta[name="theme-color"]');
  if (!page) return;
  colorBars(page.content);
  new MutationObserver(() => colorBars(page.content)).observe(page, { attributes: true });
});

/** Starts the app anew, as the phone that is chosen. */
export function restart() {
  colorBars('#1759ff');
  // Replaced, so that the browser's way back does not lead through earlier starts.
  frame.contentWindow.location.replace(phone.dataset.os === 'ios' ? '/app/?os=ios' : '/app/');
}

/** @param {string} os "android" or "ios" */
export function choosePhone(os) {
  phone.dataset.os = os;
  restart();
}

let isOnline = true;

/** @param {boolean} online */
export function setNetwork(online) {
  const { navigator, Event, dispatchEvent } = frame.contentWindow;
  const wasOnline = navigator.onLine;
  isOnline = online;
  phone.classList.toggle('offline', !online);
  if (wasOnline === online) return;
  Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => isOnline });
  dispatchEvent(new Event(online ? 'online' : 'offline'));
}
on('app', 'load', () => setNetwork(isOnline));

/**
 * Leaves an address where the app keeps the one that it used last, and starts the app: it will look
 * up the hub that serves it.
 * @param {object} deliveryAddress
 */
export function deliverTo(deliveryAddress) {
  const stored = JSON.parse(localStorage.getItem('appData') ?? '{}');
  localStorage.setItem('appData', JSON.stringify({ ...stored, deliveryAddress }));
  restart();
}

/** Leaves a token where the app's sign-in keeps it. @param {string} token */
export function startSignedIn(token) {
  localStorage.setItem('signIn.token', token);
  restart();
}

/** Makes it a phone on which the app has never run. */
export function forgetEverything() {
  localStorage.clear();
  restart();
}

let hiding = 0;
let openBanner = () => {};

function hideBanner() {
  clearTimeout(hiding);
  element('banner').hidden = true;
}

/**
 * Shows a message over the app, as the phone does.
 * @param {string} title
 * @param {string} text
 * @param {() => void} open What a tap does
 */
export function showBanner(title, text, open) {
  hideBanner();
  openBanner = open;
  element('banner-title').textContent = title;
  element('banner-text').textContent = text;
  element('banner').hidden = false;
  announce(`${title}: ${text}`);
  hiding = window.setTimeout(hideBanner, BANNER_TIME);
}

on('banner', 'click', () => {
  hideBanner();
  openBanner();
});

/** @param {string} text @param {string} link */
export function notify(text, link) {
  const notification = { payload: { title: 'Tovu', body: text, ab_uri: link || undefined } };
  showBanner('Tovu', text, () => tellApp({ kind: 'push opened', notification }));
  tellApp({ kind: 'push received', notification });
}

/** @param {string} text */
export function showInApp(text) {
  element('in-app-text').textContent = text;
  element('in-app').show();
  const extras = { campaignId: 'control-page', campaignName: text };
  const message = JSON.stringify({ type: 'modal', message: text, extras, buttons: [{ id: 0 }] });
  tellApp({ kind: 'in-app message', message });
}

function showTime() {
  const now = new Date();
  element('clock').textContent = now.toLocaleTimeString('pt', { timeStyle: 'short' });
  setTimeout(showTime, 60_000 - (now.getTime() % 60_000));
}
showTime();
