import type { Phone } from './Phone.ts';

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

export async function applyVoucher(phone: Phone, code: string) {
  await phone.type({ testID: 'promo-code-input' }, code);
  await phone.tap({ testID: 'promo-code-add-button' });
}

export async function confirmMethod(phone: Phone) {
  const confirm = { testID: 'payment-method-screen-confirm-button' };
  await phone.tap(confirm);
  await phone.waitUntilGone(confirm);
}
