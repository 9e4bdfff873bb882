import { expect, it } from 'vitest';
import { PluralRules } from './pluralRules.native';

it.each(['en', 'es', 'pt', 'pt-BR'])(
  'selects the same plural forms for %s as Intl.PluralRules',
  (locale) => {
    const quantities = [0, 1, 1.5, 2, 11, 21, 101, 1200, -1];
    const choose = (rules: { select: (quantity: number) => string }) =>
      quantities.map((quantity) => rules.select(quantity));
    expect(choose(new PluralRules(locale))).toEqual(choose(new Intl.PluralRules(locale)));
  },
);
