import {
  mutateAddFreeDeliveryToken,
  mutateAddPoints,
  mutateRemoveFreeDeliveryToken,
  mutateRemovePoints,
  mutateSetInstantDelivery,
  mutateSetScheduledDelivery,
  mutateSetTip,
  mutateUpdateTaxDetails,
  mutateUseRefundWallet,
} from '@/api/services/order';
import { EntityType, IdType } from '@/state/schemaEnums.generated';
import type { Choices, ChosenSlot } from '../state/checkoutRecords';
import { requireSuccess } from './orderResponses';

// The requests that set one choice on an order. They throw unless the server has set it.

export async function sendPoints(orderId: string, points: number) {
  const { data } = await mutateAddPoints(orderId, points);
  return requireSuccess(data?.addPoints, 'Add points failed with error: ');
}

export async function sendNoPoints(orderId: string) {
  const { data } = await mutateRemovePoints(orderId);
  return requireSuccess(data?.removePoints, 'Remove points failed with error: ');
}

export async function sendFreeDelivery(orderId: string) {
  const { data } = await mutateAddFreeDeliveryToken(orderId);
  return requireSuccess(data?.addFreeDeliveryToken, 'Add free delivery token failed error: ');
}

export async function sendNoFreeDelivery(orderId: string) {
  const { data } = await mutateRemoveFreeDeliveryToken(orderId);
  return requireSuccess(data?.removeFreeDeliveryToken, 'Remove free delivery token failed error: ');
}

export async function sendWalletUse(orderId: string, isUsed: boolean) {
  const { data } = await mutateUseRefundWallet(orderId, isUsed);
  return requireSuccess(data?.useRefundWallet, 'Apply refund amount failed error: ');
}

export async function sendTip(
  orderId: string,
  { tipAmount, tipPercentage }: NonNullable<Choices['tip']>,
) {
  const { data } = await mutateSetTip(orderId, tipAmount, tipPercentage);
  return requireSuccess(data?.setTip, 'Set Tip failed with error: ');
}

const DELIVERY_FAILURE = 'Set order delivery type failed error: ';

export async function sendInstantDelivery(orderId: string) {
  const { data } = await mutateSetInstantDelivery(orderId);
  return requireSuccess(data?.setInstantDelivery, DELIVERY_FAILURE);
}

export async function sendSlot(orderId: string, { slotId, slotStart, slotEnd }: ChosenSlot) {
  const { data } = await mutateSetScheduledDelivery(orderId, slotId, slotStart, slotEnd);
  return requireSuccess(data?.setScheduledDelivery, DELIVERY_FAILURE);
}

export const entityTypeOf = (documentType: IdType) =>
  documentType === IdType.Nit ? EntityType.Company : EntityType.Person;

export async function sendDocument(
  orderId: string,
  { documentType, documentNumber }: NonNullable<Choices['document']>,
) {
  const { data } = await mutateUpdateTaxDetails(
    orderId,
    entityTypeOf(documentType),
    documentType,
    documentNumber,
  );
  return requireSuccess(data?.updateTaxDetails, 'Identification info update failed with error: ');
}
