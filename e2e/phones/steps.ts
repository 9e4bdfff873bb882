import type { RunningServer } from '../../server/http/listen.ts';
import { EXAMPLE_CPF } from '../../server/seeds/testCards.ts';
import { control } from '../shop.ts';
import type { Phone } from './Phone.ts';
import type { Fake } from './runtime/launch.ts';

const SPLASH = { component: 'LottieAnimationView' };

/** For `prepare`: the splash plays until `endSplash`, so that a journey need not see it in time. */
export const holdSplash: Fake = ({ views }) => void views.behaviours.delete(SPLASH.component);
export const findSplash = (phone: Phone) => phone.find(SPLASH);

export async function endSplash(phone: Phone) {
  phone.device.views.send(await findSplash(phone), 'topAnimationFinish', { isCancelled: false });
}

/** By a long press on the logo. */
export const openStaffMenu = (phone: Phone) =>
  phone.tap({ testID: 'wemu-logo' }, { whileHeld: () => phone.find('Playground') });

export async function requestCode(phone: Phone, number: string) {
  await phone.type({ testID: 'phone-number-input' }, number);
  await phone.tap('Continuar');
  await phone.find('Digite o código de verificação');
}

export const enterCode = (phone: Phone, code: string) =>
  phone.type({ testID: 'verification-code-input' }, code);

export async function completeProfile(phone: Phone) {
  await phone.type({ name: 'Nome', component: /TextInput/ }, 'Lia');
  await phone.type({ name: 'Sobrenome', component: /TextInput/ }, 'Souza');
  // The keyboard adds the blank to a suggestion; a browser's field would remove it.
  await phone.type({ name: 'E-mail', component: /TextInput/ }, 'lia@example.com ');
  await phone.tap({ role: 'checkbox', name: /Ao criar uma conta/ });
  await phone.tap('Concluir');
}

/** Without recommendations, the cart leads straight to the checkout. */
export const failRecommendations = (server: RunningServer) =>
  control(server, 'add-fault', {
    kind: 'graphql-error',
    operation: 'GetAlgorithmPredictions',
    count: 20,
  });

export async function applyVoucher(phone: Phone, code: string) {
  await phone.type({ testID: 'promo-code-input' }, code);
  await phone.tap({ testID: 'promo-code-add-button' });
}

/** Presses a sheet's main button, and waits until the sheet has closed. */
export async function confirmSheet(phone: Phone, testID: string) {
  await phone.tap({ testID });
  await phone.waitUntilGone({ testID });
}

export const confirmMethod = (phone: Phone) =>
  confirmSheet(phone, 'payment-method-screen-confirm-button');

/** In the form for a new card. */
export async function saveCard(phone: Phone, number: string, holder: string) {
  const card = { number, expiry: '1240', code: '737', holder, cpf: EXAMPLE_CPF };
  for (const [field, text] of Object.entries(card))
    await phone.type({ testID: `card-${field}-input` }, text);
  await confirmSheet(phone, 'add-card-confirm-button');
}
