import type { Page } from 'playwright-core';
import { EXAMPLE_CPF } from '../server/seeds/testCards.ts';

// What a customer does on the screens, for the journeys in a browser to share.

/** The last match, since a screen stands after those that it covers. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();
export const press = (page: Page, name: string | RegExp) => button(page, name).click();
export const openTab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();
export const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

/** The amount of money in a text such as "Total: R$ 12,50". */
export const amountIn = (text: string) => Number(text.replace(/\D/g, '')) / 100;

/** On a busy machine, requests time out behind the pictures that the server draws for the first time. */
export const skipPictures = (page: Page) =>
  page.route('**/pictures/**', (route) => route.fulfill({ status: 204 }));

export async function pullToRefresh({ mouse }: Page) {
  await mouse.move(20, 180);
  await mouse.down();
  await mouse.move(20, 380, { steps: 10 });
  await mouse.up();
}

/** Presses a sheet's button, and waits until the sheet has closed. */
export async function confirmSheet(page: Page, buttonId: string) {
  await page.getByTestId(buttonId).click();
  await page.getByTestId(buttonId).waitFor({ state: 'detached' });
}

/** From the first screen to the saved address, by the address search. */
export async function saveAddress(page: Page) {
  await page.getByTestId('search-bar-input').fill('Rua Augusta 1500');
  await press(page, /^Rua Augusta, 1500/);
  await page.getByTestId('address-complement').fill('12');
  await page.getByTestId('save-address-button').click();
}

/** From home, by the address search. */
export async function chooseAddress(page: Page, query: string, suggestion: RegExp) {
  await press(page, 'Editar');
  await page.getByTestId('address-screen').getByTestId('search-bar-input').fill(query);
  await page.keyboard.press('Enter');
  await press(page, suggestion);
  const details = page.getByTestId('address-complement');
  const map = button(page, 'Confirmar localização');
  await details.or(map).first().waitFor();
  if (!(await details.isVisible())) await map.click();
  await details.fill('12');
  await page.getByTestId('save-address-button').click();
}

export async function search(page: Page, query: string) {
  await page.getByTestId('search-bar-input').fill(query);
  await page.keyboard.press('Enter');
}

export async function requestCode(page: Page, number: string) {
  await page.getByRole('textbox', { name: 'Número de telefone' }).pressSequentially(number);
  await press(page, 'Continuar');
  await see(page, 'Digite o código de verificação');
}

export const enterCode = (page: Page, code: string) =>
  page.getByRole('textbox', { name: 'Código' }).fill(code);

export async function completeProfile(page: Page) {
  await page.getByRole('textbox', { name: 'Nome', exact: true }).fill('Lia');
  await page.getByRole('textbox', { name: 'Sobrenome' }).fill('Souza');
  await page.getByRole('textbox', { name: 'E-mail' }).fill('lia@example.com');
  await page.getByRole('checkbox', { name: /Ao criar uma conta/ }).click();
  await press(page, 'Concluir');
}

export async function applyVoucher(page: Page, code: string) {
  await page.getByTestId('promo-code-input').last().fill(code);
  await page.getByTestId('promo-code-add-button').last().click();
}

/** Past the recommendations, which the cart offers first when they have loaded. */
export async function continueFromCart(page: Page, nextTestId = 'checkout-summary-section') {
  const next = page.getByTestId(nextTestId);
  const recommendations = page.getByTestId('cart-recommended-products-screen').last();
  await page.getByTestId('continue-to-checkout').click();
  await recommendations.or(next).waitFor();
  if (await recommendations.isVisible()) await recommendations.getByRole('button').click();
  await next.waitFor();
}

export async function chooseMethod(page: Page, name: RegExp) {
  await page.getByTestId('select-payment-method').click();
  await page.getByRole('radio', { name }).click();
}

export const confirmMethod = (page: Page) =>
  confirmSheet(page, 'payment-method-screen-confirm-button');

/** From the sheet of payment methods. */
export async function fillCardForm(page: Page, number: string, holder: string) {
  await press(page, 'Adicionar forma de pagamento');
  await page.getByTestId('card-number-input').fill(number);
  await page.getByTestId('card-expiry-input').fill('1240');
  await page.getByTestId('card-code-input').fill('737');
  await page.getByTestId('card-holder-input').fill(holder);
  await page.getByTestId('card-cpf-input').fill(EXAMPLE_CPF);
}

export async function addCard(page: Page, number: string, holder: string) {
  await fillCardForm(page, number, holder);
  await confirmSheet(page, 'add-card-confirm-button');
}

/** The first slot that has a place left. */
export async function chooseSlot(page: Page) {
  await page.getByRole('radio', { name: /Agendar entrega/ }).click();
  await page.locator('[data-testid=schedule-time-button]:not([aria-disabled])').first().click();
  await confirmSheet(page, 'schedule-delivery-confirm-button');
}

/** With a double tap on the button that pays. Returns the amount that the customer confirmed. */
export async function completeOrder(page: Page): Promise<number> {
  await press(page, /Ir para o pagamento|Peça agora/);
  await see(page, 'Confirme os detalhes');
  const total = await page.getByTestId('checkout-floating-total-right-text').last().innerText();
  await button(page, 'Concluir pedido').dblclick();
  return amountIn(total);
}

/** Gives the stars, and reports that a product arrived at the wrong temperature. */
export async function reportTemperature(page: Page, stars: number, product: string | RegExp) {
  const check = (name: string | RegExp) => page.getByRole('checkbox', { name }).last().click();
  await page.getByRole('radio', { name: `${stars} estrelas` }).click();
  await check('Problema com produtos');
  await check('Temperatura');
  await press(page, 'Selecionar produtos');
  await see(page, 'Indique quais produtos');
  await check(product);
  await press(page, 'Enviar');
  await page.getByText('Indique quais produtos').waitFor({ state: 'detached' });
}
