import { expect, test } from 'vitest';
import { product } from '@/testing/products';
import { getDiscountText } from './discountText';

test.for([
  [8, 10, '-20%'],
  [10, 8, '25%'],
  [9.99, 10, '-0%'],
  [1.85, 2, '-8%'],
  [10, 10, undefined],
  [0, 10, undefined],
  [10, undefined, undefined],
] as const)('%s instead of %s reads %s', ([amount, compareAtPrice, text]) => {
  expect(getDiscountText(product('a', { amount, compareAtPrice }))).toBe(text);
});
