import { useState } from 'react';
import { deleteCard } from '@/checkout/cards/cardActions';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { useAppDispatch } from '@/state/access';
import { useRequest } from '@/state/useRequest';

export interface CardToDelete {
  id?: string;
  brandName: string;
  /** "*" and the last four digits. */
  cardNumber?: string;
}

export type DeleteStatus = 'idle' | 'loading' | 'fulfilled' | 'rejected';

/** The card whose deletion waits for confirmation, and how the last deletion went. */
export function useCardDeletion() {
  const dispatch = useAppDispatch();
  const [paymentCardToDelete, setPaymentCardToDelete] = useState<CardToDelete>();
  const [outcome, setOutcome] = useState<DeleteStatus>('idle');
  const clearStatus = () => setOutcome('idle');

  const [send, isDeleting] = useRequest(
    (cardId: string) =>
      dispatch(deleteCard({ cardId, status: CheckoutStatuses.DELETING_CARD })).unwrap(),
    { onDone: () => setOutcome('fulfilled'), onError: () => setOutcome('rejected') },
  );
  const onDeleteCard = () => {
    if (!paymentCardToDelete?.id) return;
    setPaymentCardToDelete(undefined);
    clearStatus();
    send(paymentCardToDelete.id);
  };

  const status = isDeleting ? 'loading' : outcome;
  return { paymentCardToDelete, setPaymentCardToDelete, onDeleteCard, status, clearStatus };
}
