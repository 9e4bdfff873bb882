import {
  type CheckoutPaymentMethod,
  PaymentMethodType,
  type SavedCard,
} from '../state/checkoutRecords';
import { getCardDetails } from './cardBrands';

export const transformSavedCardsToPaymentMethod = (cards: SavedCard[]): CheckoutPaymentMethod[] =>
  cards.map((card) => {
    const brand = getCardDetails(card.brand);
    const label = brand?.brandName ?? card.name ?? '';
    return {
      id: card.id ?? '',
      nickname: card.nickname ?? undefined,
      isUsable: true,
      label,
      type: PaymentMethodType.CARD,
      trackingLabel: label,
      secondaryLabel: `*${card.lastFour ?? ''}`,
      icon: brand?.icon ?? 'payment-method',
      needSecurityCode: card.requestSecurityCode ?? false,
    };
  });
