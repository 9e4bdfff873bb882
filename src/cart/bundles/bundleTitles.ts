import type { BundleTitleElements } from '@/api/parsers/bundles/bundleRecords';
import {
  BUNDLE_TITLE_TEMPLATE_1,
  BUNDLE_TITLE_TEMPLATE_2,
  BUNDLE_TITLE_TEMPLATE_3,
  BUNDLE_TITLE_TEMPLATE_4,
  BUNDLE_TITLE_TEMPLATE_6,
} from '@/api/parsers/bundles/bundleTitleTemplates';
import { LOG } from '@/state/log/logger';

const english = {
  offer: (what: string, reward: string) => `Buy ${what} and get ${reward}`,
  percentOff: '% off',
  all: 'all',
  oneFree: '1 free',
  buyMore: 'Buy more and save',
};
const spanish: typeof english = {
  offer: (what, reward) => `Compra ${what} y recibe ${reward}`,
  percentOff: '% de descuento',
  all: 'todo',
  oneFree: '1 gratis',
  buyMore: 'Compra Más y Ahorra',
};
const portuguese: typeof english = {
  offer: (what, reward) => `Compre ${what} e ganhe ${reward}`,
  percentOff: '% de desconto',
  all: 'todos',
  oneFree: '1 grátis',
  buyMore: 'Compre Mais e Economize',
};

/** Any other locale falls back to Spanish. */
const wordsByLocale = new Map([
  ['en', english],
  ['en-US', english],
  ['pt', portuguese],
  ['pt-BR', portuguese],
]);

/** The title of a bundle; with `isAll` it says "all" in place of the product names. */
export function getFormattedTitle(
  locale: string,
  elements: BundleTitleElements,
  isAll: boolean,
): string {
  const { titleTemplate, reqs, reqsStr, discount, gift, giftQuantity } = elements;
  const words = wordsByLocale.get(locale) ?? spanish;
  const percentOff = `${discount ?? 0}${words.percentOff}`;
  const what = isAll ? words.all : reqsStr;
  switch (titleTemplate) {
    case BUNDLE_TITLE_TEMPLATE_1:
      return words.offer(reqsStr, percentOff);
    case BUNDLE_TITLE_TEMPLATE_2:
      return words.offer(reqsStr, `${giftQuantity ?? 0}`);
    case BUNDLE_TITLE_TEMPLATE_3:
      return words.offer(what, percentOff);
    case BUNDLE_TITLE_TEMPLATE_4:
      return words.offer(what, reqs.every(({ name }) => name === gift) ? words.oneFree : gift);
    case BUNDLE_TITLE_TEMPLATE_6:
      return words.buyMore;
    default:
      LOG.warn(
        `Defaulting to empty string. File: bundleUtils in fn: getFormattedTitle, got unexpected bundle title template: ${titleTemplate}`,
      );
      return '';
  }
}
