import { findOrderOf, paySession } from '../world/clickToPay.ts';
import { billOf } from '../world/orders.ts';
import { hubOf } from '../world/shop.ts';
import type { World } from '../world/world.ts';
import { escapeHtml, htmlPage } from './htmlPage.ts';

const EXPIRED = 'This payment session has expired.';

/** A phone's web view has a channel of its own; in the browser the page is in an iframe. */
const SCRIPT = `<script>
  const post = (message) => {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, location.origin);
  };
  const [email, pay, problem] = ['email', 'pay', 'problem'].map((id) => document.getElementById(id));
  email.onchange = () => email.checkValidity() && post({ status: 'email_changed', email: email.value });
  for (const button of document.querySelectorAll('[data-brand]')) {
    button.onclick = () => post({ status: 'sign_up', brand: button.dataset.brand });
  }
  pay.onclick = async () => {
    pay.disabled = true;
    const response = await fetch(location.href, { method: 'POST' }).catch(() => undefined);
    if (response?.ok) return post({ status: 'success' });
    problem.textContent = response ? await response.text() : 'No connection. Please try again.';
    pay.disabled = false;
  };
</script>`;

/** The app sends the session unencoded, so a "+" is no blank as it is for `URLSearchParams`. */
function readRawQuery(url: string) {
  const escaped = new URL(url).search.replaceAll('+', '%2B');
  const query = new URLSearchParams(escaped);
  return {
    session: {
      sessionId: query.get('session-id') ?? '',
      sessionData: query.get('session-data') ?? '',
    },
    email: query.get('email') ?? '',
    isKnownEmail: query.get('isEmailFromCTP') === 'true',
  };
}

/** Shows the payment page of a session; a POST to the same address pays it. */
export function serveClickToPayPage(world: World, request: Request): Response {
  const { session, email, isKnownEmail } = readRawQuery(request.url);
  if (request.method === 'POST') {
    return paySession(world, session)
      ? new Response('Paid')
      : new Response(EXPIRED, { status: 410 });
  }

  const order = findOrderOf(world, session);
  const currency = order && hubOf(world, order.hubId).currencyCode;
  const amount =
    order && billOf(world, order).cashPayment.toLocaleString('en', { style: 'currency', currency });
  return htmlPage(`<h1>Click to Pay</h1>
  <p>${isKnownEmail ? 'Welcome back.' : 'Find your cards by e-mail.'}</p>
  <label>E-mail <input id="email" type="email" value="${escapeHtml(email)}" /></label>
  <p id="problem" role="alert">${order ? '' : EXPIRED}</p>
  <button id="pay" class="main" ${order ? '' : 'disabled'}>Pay ${amount ?? ''}</button>
  <div class="pair">
    <button data-brand="Visa">Sign up with Visa</button>
    <button data-brand="Mastercard">Sign up with Mastercard</button>
  </div>
  ${SCRIPT}`);
}
