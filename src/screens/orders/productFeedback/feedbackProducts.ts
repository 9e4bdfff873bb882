import type { IntlShape } from 'react-intl';
import type { HistoricalOrderProduct } from '@/api/parsers/orders/orderHistory';
import type { ProductLookup } from '@/api/parsers/products/productRecords';
import { historyMessages } from '../historyMessages';

export interface FeedbackProduct {
  sku: string;
  name: string;
  imageUrl?: string;
  /** The delivered quantity in words. */
  size: string;
  deliveredQuantity: number;
}

/** One row for each sku of which something was delivered. */
export function toFeedbackProducts(
  lines: readonly HistoricalOrderProduct[],
  lookUp: ProductLookup,
  intl: IntlShape,
): FeedbackProduct[] {
  const bySku = new Map<string, HistoricalOrderProduct>();
  for (const line of lines) {
    const first = bySku.get(line.sku);
    if (first) first.deliveredQuantity += line.deliveredQuantity;
    else bySku.set(line.sku, { ...line });
  }
  return [...bySku.values()]
    .filter(({ deliveredQuantity }) => deliveredQuantity > 0)
    .map(({ sku, backupName, backupImg, deliveredQuantity }) => ({
      sku,
      name: lookUp(sku)?.name || backupName || intl.formatMessage(historyMessages.missingProduct),
      imageUrl: lookUp(sku)?.imageUrl || backupImg,
      size: intl.formatMessage(
        { defaultMessage: '{count, plural, one {# unit} other {# units}}' },
        { count: deliveredQuantity },
      ),
      deliveredQuantity,
    }));
}

export const NO_LIMIT = -1;
const ELLIPSIS = '...';

export const truncateString = (text: string, limit: number): string =>
  limit === NO_LIMIT || text.length <= limit
    ? text
    : text.slice(0, limit - ELLIPSIS.length).trim() + ELLIPSIS;
