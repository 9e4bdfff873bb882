/** Hermes has no `Intl.PluralRules`; this polyfill covers the app's languages. */
const isOne: Partial<Record<string, (quantity: number) => boolean>> = {
  en: (quantity) => quantity === 1,
  es: (quantity) => quantity === 1,
  pt: (quantity) => quantity < 2,
};

export class PluralRules {
  private readonly language: string;

  constructor(locale: string) {
    this.language = locale.split('-')[0] ?? '';
  }

  select(quantity: number): Intl.LDMLPluralRule {
    return isOne[this.language]?.(Math.abs(quantity)) ? 'one' : 'other';
  }
}

Object.assign(Intl, { PluralRules: Intl.PluralRules ?? PluralRules });
