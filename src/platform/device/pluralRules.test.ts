import { expect, it } from 'vitest';
import { PluralRules } from './pluralRules.native';

it.each(['en', 'es', 'pt', 'pt-BR'])('chooses the words of %s as browsers do', (locale) => {
  const quantities = [0, 1, 1.5, 2, 11, 21, 101, 1200, -1];
  const choose = (rules: { select: (quantity: number) => string }) =>
    quantities.map((quantity) => rules.select(quantity));
  expect(choose(new PluralRules(locale))).toEqual(choose(new Intl.PluralRules(locale)));
});
