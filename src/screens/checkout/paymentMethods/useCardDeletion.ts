import { useState } from 'react';
import { deleteCard } from '@/checkout/cards/cardActions';
import { useStableCallback } from '@/lib/useStableCallback';
import { useAppDispatch } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { useSubmit } from '../forms/useSubmit';

export interface CardToDelete {
  id?: string;
  brandName: string;
  /** "*" and the last four digits. */
  cardNumber?: string;
}

export type DeleteStatus = 'idle' | 'loading' | 'fulfilled' | 'rejected';

/** The card whose deletion waits for confirmation, and how the last deletion went. */
export function useCardDeletion(onDeleted: (cardId: string) => void) {
  const dispatch = useAppDispatch();
  const [paymentCardToDelete, setPaymentCardToDelete] = useState<CardToDelete>();
  const [status, setStatus] = useState<DeleteStatus>('idle');
  const clearStatus = useStableCallback(() => setStatus('idle'));

  const { submit: onDeleteCard } = useSubmit(async () => {
    const cardId = paymentCardToDelete?.id;
    if (!cardId) return false;
    setPaymentCardToDelete(undefined);
    setStatus('loading');
    const { meta } = await dispatch(deleteCard({ cardId, status: CheckoutStatuses.DELETING_CARD }));
    if (meta.requestStatus === 'fulfilled') onDeleted(cardId);
    setStatus(meta.requestStatus);
    return false;
  });

  return { paymentCardToDelete, setPaymentCardToDelete, onDeleteCard, status, clearStatus };
}
