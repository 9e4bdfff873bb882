/*
 * Walks one customer through the app on a simulated phone, from entering an address to a
 * delivered, rated and repeated order. Each helper starts on the screen where the previous one
 * ended, so their order is fixed. The phone drives the interface, while `server` supplies what a
 * person would get elsewhere (the sign-in code, the payment, the courier's progress) and confirms
 * what was stored. Halfway through, the first app is stopped and a second one continues with its
 * storage.
 */
import { expect } from 'vitest';
import type { RunningServer } from '../../server/http/listen.ts';
import { billOf } from '../../server/world/orders.ts';
import {
  BREAD,
  DELIVERY_LABELS,
  REORDER_SUBTOTAL,
  SUBTOTAL_WITH_VOUCHER,
  YOGURT,
  expectNewcomerOrder,
  expectNewcomerRating,
} from '../newcomer.ts';
import { moveOrderTo, onlyOrder, sentCode } from '../orders.ts';
import { WITHOUT_REMINDERS, control } from '../shop.ts';
import { amountIn } from '../steps.ts';
import { test as journey } from './journey.ts';
import type { Phone } from './Phone.ts';
import { textOf } from './runtime/queries.ts';
import { applyVoucher, completeProfile, confirmMethod, enterCode, requestCode } from './steps.ts';

/** This build has no native module for device profiling, and warns of that at each start. */
const test = journey.extend<{ expectedErrors: RegExp[] }>({
  expectedErrors: async ({}, provide) => provide([/The profiler is missing/]),
});

const CART = { testID: 'nav-tab-bar-item-CartScreen' };
const SHEET = { testID: 'dismissable-modal-bottom-sheet-container' };

/**
 * Reads the text as it is when the view is found, so callers that expect it to change wrap this in
 * `phone.until`.
 */
const amountAt = async (phone: Phone, testID: string) =>
  amountIn(textOf(await phone.find({ testID })));

async function closeSheet(phone: Phone) {
  await phone.tap({ testID: 'close-button', within: SHEET });
  // Without this wait, the next step could still find the closing sheet's views.
  await phone.waitUntilGone(SHEET);
}

async function pullToRefresh(phone: Phone) {
  const within = { testID: 'order-screen' };
  // No gesture is simulated: the event goes straight to the view's `onRefresh`. The pattern is
  // needed because a string would have to equal the whole component name.
  phone.device.views.send(await phone.find({ component: /Refresh/, within }), 'topRefresh');
}

async function enterAddress(phone: Phone) {
  await phone.type({ testID: 'search-bar-input' }, 'Rua Augusta 1500');
  // The suggestion has a comma that the typed text lacks, and the pattern leaves open what follows
  // the number.
  await phone.tap(/^Rua Augusta, 1500/);
  await phone.type({ testID: 'address-complement' }, '12');
  await phone.tap({ testID: 'save-address-button' });
  await phone.tap({ testID: 'core-selection-button' });
  await phone.tap('Entendi!');
}

async function browse(phone: Phone) {
  await phone.tap({ role: 'tab', name: 'Categorias' });
  await phone.tap('Padaria');
  // Strings match whole texts and by case, so the "Padaria" just tapped can't satisfy this.
  await phone.find('PADARIA');
  await phone.tap(BREAD);
  await phone.tap({ testID: 'add-to-cart-button', within: SHEET });
  await phone.tap({ testID: 'btn-plus', within: SHEET });
  await closeSheet(phone);
}

async function takeBundle(phone: Phone) {
  await phone.tap({ role: 'tab', name: 'Busca' });
  await phone.type({ testID: 'search-bar-input' }, 'iogurte grego', { submit: true });
  await phone.tap(YOGURT);
  await phone.tap({ testID: 'bundle-add-button' });
  await phone.find('Oferta ativa');
  await closeSheet(phone);
}

async function signUpForVoucher(phone: Phone, server: RunningServer) {
  await phone.tap(CART);
  await phone.tap({ testID: 'sign-in-button' });
  await phone.find('+55');
  await requestCode(phone, '11987654321');
  // The code is read from the server, which has one only after `requestCode`.
  await enterCode(phone, sentCode(server));
  await completeProfile(phone);
  await applyVoucher(phone, 'TOVU10');
  await phone.until(async () =>
    expect(await amountAt(phone, 'cart-footer-subtotal-label')).toBe(SUBTOTAL_WITH_VOUCHER),
  );
}

async function orderWithTip(phone: Phone, server: RunningServer) {
  await phone.find('Esqueceu alguma coisa?');
  await phone.tap('Continuar');
  await phone.tap('Ir para o pagamento');
  await phone.tap({ testID: 'select-payment-method' });
  await phone.tap({ role: 'radio', name: /PIX/ });
  await confirmMethod(phone);
  // The anchors require a text that is nothing but this amount; a sentence containing R$ 2,34
  // doesn't match.
  await phone.tap(/^R\$\s2,34$/);
  await phone.find('Gorjeta do entregador');
  await phone.tap('Ir para o pagamento');
  await phone.find('Confirme os detalhes');
  // Read before ordering, while checkout still shows it, then compared with both the server's bill
  // and the order screen.
  const confirmed = await amountAt(phone, 'checkout-floating-total-right-text');
  await phone.tap('Concluir pedido');
  await phone.find('Pagamento pendente');
  expectNewcomerOrder(server);
  expect(billOf(server.world, onlyOrder(server)).cashPayment).toBe(confirmed);
  await phone.until(async () => expect(await amountAt(phone, 'order-total-id')).toBe(confirmed));
}

async function payPix(phone: Phone, server: RunningServer) {
  await phone.tap('Pagar com PIX');
  await phone.tap('Copiar código PIX');
  // `callsTo` returns one argument list per call, so a single copy of "x" gives [["x"]], which
  // `flat` turns into ["x"]. The first copy counts.
  const [code] = phone.device.callsTo('ExpoClipboard.setStringAsync').flat();
  await control(server, 'pay-pix', { code });
  await pullToRefresh(phone);
  await phone.find('Pedido realizado');
}

async function followToDoor(phone: Phone, server: RunningServer) {
  for (const [stage, label] of DELIVERY_LABELS) {
    await moveOrderTo(server, onlyOrder(server), stage);
    // The stage changes on the server alone, so the app has to fetch the order again before the
    // label can appear.
    await pullToRefresh(phone);
    await phone.find(label);
  }
}

async function rateWithIssue(phone: Phone, server: RunningServer) {
  await phone.tap({ role: 'radio', name: '3 estrelas' });
  await phone.tap({ role: 'checkbox', name: /^Problema com produtos/ });
  await phone.tap({ role: 'checkbox', name: 'Temperatura' });
  await phone.tap('Selecionar produtos');
  await phone.tap({ role: 'checkbox', name: RegExp(YOGURT) });
  await phone.tap({ role: 'button', name: 'Enviar' });
  // The first "Enviar" belongs to the product choice and the second to the rating. Without waiting
  // in between, the second tap could hit the first button again.
  await phone.waitUntilGone(/Indique quais produtos/);
  await phone.tap({ role: 'button', name: 'Enviar' });
  await phone.tap({ role: 'button', name: 'Concluir' });
  await phone.until(() => expectNewcomerRating(server));
}

async function orderAgain(phone: Phone, server: RunningServer) {
  await phone.tap({ role: 'tab', name: /Pedidos/ });
  await phone.tap({ role: 'button', name: /^Entregue/ });
  // The stars are now read back from the finished order, not from the form that sent them.
  await phone.find({ role: 'img', name: '3 estrelas' });
  const { total } = billOf(server.world, onlyOrder(server));
  expect(await amountAt(phone, 'order-total-id')).toBe(total);
  await phone.tap({ role: 'button', name: 'Adicionar tudo ao carrinho' });
  await phone.tap(CART);
  await phone.until(async () =>
    expect(await amountAt(phone, 'cart-footer-subtotal-label')).toBe(REORDER_SUBTOTAL),
  );
}

test(
  'a newcomer goes from a fresh install to a rated delivery, and orders it again',
  { timeout: 240_000 },
  async ({ openApp, server }) => {
    await control(server, 'set-doors', { doors: 'open' });
    const phone = await openApp({ storage: { numberOfColdStartsSinceTovuPlusNotification: 0 } });
    await enterAddress(phone);
    await browse(phone);
    await takeBundle(phone);
    await signUpForVoucher(phone, server);
    await orderWithTip(phone, server);
    await payPix(phone, server);
    await followToDoor(phone, server);

    // The storage is copied to the next phone below, so ordered items still in it would distort
    // the subtotal of the repeated order. A missing cart counts as empty.
    await phone.until(() => expect(phone.device.options.storage.get('cart') ?? '{}').toBe('{}'));
    // Stopped only after the cart is cleared, and before the order moves on, so that the first app
    // no longer reacts to the delivery.
    phone.device.timers.stop();
    await moveOrderTo(server, onlyOrder(server), 'fulfilled');
    const reopened = await openApp({
      customer: 'Lia',
      prepare: ({ options }) => {
        // Keys in `WITHOUT_REMINDERS` keep the values the new phone already has; the others carry
        // over, as in an app reopened on the same phone.
        for (const [key, text] of phone.device.options.storage)
          if (!(key in WITHOUT_REMINDERS)) options.storage.set(key, text);
      },
    });
    await rateWithIssue(reopened, server);
    await orderAgain(reopened, server);
  },
);
