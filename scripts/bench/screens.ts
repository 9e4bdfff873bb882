import type { Page } from 'playwright-core';
import { categoryList, categoryTile, tab, timeClick } from './shop.ts';

// Each `open…` returns the milliseconds from the tap to the first paint with content.

export const openCategory = (page: Page, name: string) =>
  timeClick(categoryTile(page, name), {
    shown: ['category-products-list'],
    gone: ['category-screen-placeholders'],
  });

/** Opens the first product of the category that is shown. */
export const openProduct = (page: Page) =>
  timeClick(categoryList(page).getByTestId('product-card').first(), {
    shown: ['pdp-product-name'],
  });

export const openCart = (page: Page) =>
  timeClick(tab(page, 'CartScreen'), { shown: ['cart-products-list'] });

async function goBack(page: Page, screenTestID: string, buttonName: string): Promise<void> {
  const screen = page.getByTestId(screenTestID);
  await screen.getByRole('button', { name: buttonName }).first().click();
  await screen.waitFor({ state: 'detached' });
}

export const closeCategory = (page: Page) => goBack(page, 'category-screen', 'Voltar');

export const closeProduct = (page: Page) =>
  goBack(page, 'dismissable-modal-bottom-sheet-container', 'Fechar');

export const closeCart = (page: Page) => goBack(page, 'shopping-cart-container', 'Voltar');
