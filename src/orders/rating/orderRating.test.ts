import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { signIn } from '@/testing/signIn';
import { getMockServerOrderRatingTree } from './issuesTree';
import {
  setOther,
  toggleIssue,
  toggleProductSubIssue,
  toggleSubIssue,
  updateProductQuantity,
} from './orderRatingSlice';
import { submitSupport } from './submitSupport';

const order = { orderId: 'order-1' } as HistoricalOrder;
const storeWithOrder = () =>
  createStore({ orderRating: { order, tree: getMockServerOrderRatingTree('en') } });

const milk = { parentIssueType: 'productIssues', subIssueType: 'Temperature', sku: 'milk' };
const products = toggleIssue('productIssues');
const other = toggleIssue('otherIssue');
const chip = (subIssueType = 'Temperature') =>
  toggleSubIssue({ parentIssueType: 'productIssues', subIssueType, subIssueLabel: 'label' });
const tick = toggleProductSubIssue(milk);
const step = (change: 1 | -1) => updateProductQuantity({ ...milk, change });
const comment = (otherReason: string) => setOther({ parentIssueType: 'otherIssue', otherReason });
const withIssues = (...issues: object[]) => ({ productIssues: { selected: true, issues } });

test.each<[string, UnknownAction[], object]>([
  ['nothing ticked', [], {}],
  [
    'products, a second issue and a comment',
    [products, chip(), tick, step(1), chip('Wrong products'), other, comment('Warm')],
    {
      ...withIssues(
        { type: 'Temperature', products: [{ sku: 'milk', affectedOrderQuantity: 2 }] },
        { type: 'Wrong products' },
      ),
      otherIssue: { isOtherIssue: true, reason: 'Warm' },
    },
  ],
  [
    'a group ticked again is empty and comes last',
    [products, chip(), other, products, products],
    { otherIssue: { isOtherIssue: true }, ...withIssues() },
  ],
  [
    'a cleared comment',
    [other, comment('Warm'), comment('')],
    { otherIssue: { isOtherIssue: true, reason: '' } },
  ],
  [
    'a product stepped down to nothing',
    [products, chip(), tick, step(-1)],
    withIssues({ type: 'Temperature', products: [] }),
  ],
  [
    'an issue chosen again has no products',
    [products, chip(), tick, chip(), chip()],
    withIssues({ type: 'Temperature' }),
  ],
  ['choices in a group that is not ticked', [chip(), tick, comment('Warm')], {}],
])('the support request for %s', async (_name, actions, groups) => {
  const { world, intercept, variablesOf } = connectServer();
  await signIn(world);
  intercept('SubmitSupport', () =>
    Response.json({ data: { submitSupport: { status: 'Success', error: null } } }),
  );
  const store = storeWithOrder();
  for (const action of actions) store.dispatch(action);

  expect(await store.dispatch(submitSupport()).unwrap()).toBe(true);
  // As text, because the order of the keys counts.
  expect(JSON.stringify(variablesOf('SubmitSupport'))).toBe(
    JSON.stringify([{ orderRating: { ...groups, orderId: 'order-1' } }]),
  );
});

test('signing out drops the order and the feedback', () => {
  const store = storeWithOrder();
  store.dispatch(other);
  store.dispatch(setIsLoggedIn(false));
  expect(store.getState().orderRating).toEqual({ feedback: {} });
});

test.each([
  ['en-US', 'Other'],
  ['es-MX', 'Otro'],
  ['fr', 'Outro motivo'],
])('in %s the last group reads "%s"', (locale, label) => {
  expect(getMockServerOrderRatingTree(locale).at(-1)?.parent).toEqual({
    type: 'otherIssue',
    label,
  });
});
