/*
 * Sends the queries and mutations about orders: reading them, creating them, and changing their
 * vouchers, points, tips, delivery and status. Most functions only arrange their arguments into
 * variables and hand back the client's result, rejecting on any error. Three do more:
 * `mutateAddVoucher` and `mutateSetChoices` accept GraphQL errors beside the data, because a
 * partial or refused change is a normal outcome there, and `mutateRateOrder` also writes to the
 * client's cache.
 */
import { CombinedGraphQLErrors } from '@apollo/client';
import {
  type EntityType,
  type FinancialStatus,
  type IdType,
  MutationResultStatus,
} from '@/state/schemaEnums.generated';
import {
  ActiveOrdersDocument,
  AddAttributesDocument,
  AddFreeDeliveryTokenDocument,
  AddOrderDocument,
  type AddOrderMutationVariables,
  AddPointsDocument,
  AddVoucherDocument,
  GetOrderDocument,
  GetSlotsDocument,
  HasPreviousOrdersDocument,
  OrderDetailsDocument,
  OrderStatusDocument,
  type OrderRatingInput,
  type OrderResponseFieldsFragment,
  type PaymentDetailsInput,
  RateOrderDocument,
  RemoveFreeDeliveryTokenDocument,
  RemovePointsDocument,
  RemoveVoucherDocument,
  SetChoicesDocument,
  type SetChoicesMutationVariables,
  SetInstantDeliveryDocument,
  SetScheduledDeliveryDocument,
  SetTipDocument,
  SubmitSupportDocument,
  type SupportInput,
  UpdateOrderStatusDocument,
  UpdateTaxDetailsDocument,
  UseRefundWalletDocument,
  ValidateOrderDocument,
} from '../operations.generated';
import { runMutation, runQuery } from './run';

export const fetchOrderDetails = (orderId: string, hubId: string) =>
  runQuery(OrderDetailsDocument, { orderId, hubId });

export const fetchOrderStatus = (orderId: string) => runQuery(OrderStatusDocument, { orderId });

export const fetchGetOrder = (orderId: string) => runQuery(GetOrderDocument, { orderId });

export const fetchActiveOrders = () => runQuery(ActiveOrdersDocument, {});

export const fetchHasPreviousOrders = () => runQuery(HasPreviousOrdersDocument, {});

/**
 * Unless the caller asks for them, unavailable slots are left out of the request's result.
 */
export const fetchGetSlots = (hubId: string, showUnavailable = false) =>
  runQuery(GetSlotsDocument, { hubId, showUnavailable });

export const mutateAddOrder = (variables: AddOrderMutationVariables) =>
  runMutation(AddOrderDocument, variables);

/** A refused voucher comes back in `errors`, whose messages say why as JSON text. */
export async function mutateAddVoucher(orderId: string, voucherCode: string) {
  // With the policy "all", a refusal resolves with `error` set instead of rejecting, so the caller
  // can read its messages.
  const { data, error } = await runMutation(
    AddVoucherDocument,
    { orderId, voucherCode },
    { errorPolicy: 'all' },
  );
  // Anything but a GraphQL error, such as a broken connection, says nothing about the voucher and
  // still rejects. Past this line `error` is either undefined or has a list of `errors`.
  if (error && !CombinedGraphQLErrors.is(error)) throw error;
  return { data, errors: error?.errors };
}

export const mutateRemoveVoucher = (orderId: string) =>
  runMutation(RemoveVoucherDocument, { orderId });

export const mutateSetTip = (orderId: string, tipAmount?: string, tipOption?: string) =>
  runMutation(SetTipDocument, { orderId, tipAmount, tipOption });

export const mutateAddPoints = (orderId: string, points: number) =>
  runMutation(AddPointsDocument, { orderId, points });

export const mutateRemovePoints = (orderId: string) =>
  runMutation(RemovePointsDocument, { orderId });

export const mutateUpdateTaxDetails = (
  orderId: string,
  entityType: EntityType,
  idType: IdType,
  identificationData: string,
) => runMutation(UpdateTaxDetailsDocument, { orderId, entityType, idType, identificationData });

/**
 * Both attributes are sent even when empty, so a text that the customer has cleared reaches the
 * server as an empty value.
 */
export const mutateAddAttributes = (orderId: string, apartmentNumber: string, riderNotes: string) =>
  runMutation(AddAttributesDocument, {
    orderId,
    attributes: [
      { name: 'apartmentsNumber', value: apartmentNumber },
      { name: 'riderNotes', value: riderNotes },
    ],
  });

export const mutateValidateOrder = (orderId: string) =>
  runMutation(ValidateOrderDocument, { orderId });

export const mutateUpdateOrderStatus = (
  orderId: string,
  status: FinancialStatus,
  paymentDetails: PaymentDetailsInput,
) => runMutation(UpdateOrderStatusDocument, { orderId, status, paymentDetails });

export const mutateAddFreeDeliveryToken = (orderId: string) =>
  runMutation(AddFreeDeliveryTokenDocument, { orderId });

export const mutateRemoveFreeDeliveryToken = (orderId: string) =>
  runMutation(RemoveFreeDeliveryTokenDocument, { orderId });

export const mutateUseRefundWallet = (orderId: string, useRefundWallet: boolean) =>
  runMutation(UseRefundWalletDocument, { orderId, useRefundWallet });

export const mutateSetInstantDelivery = (orderId: string) =>
  runMutation(SetInstantDeliveryDocument, { payload: { orderId } });

export const mutateSetScheduledDelivery = (
  orderId: string,
  slotId: string,
  slotStart: string | undefined,
  slotEnd: string | undefined,
) =>
  runMutation(SetScheduledDeliveryDocument, { payload: { orderId, slotId, slotStart, slotEnd } });

/** Several changes in one request. Resolves to the order after the last that the server has made. */
export async function mutateSetChoices(variables: SetChoicesMutationVariables) {
  // The default policy would reject on the first refused change and lose the orders returned by
  // the changes that succeeded.
  const { data, error } = await runMutation(SetChoicesDocument, variables, { errorPolicy: 'all' });
  // Without any data the whole request has failed, and none of the changes was refused.
  if (error && (!data || !CombinedGraphQLErrors.is(error))) throw error;
  // Each top-level field of the data is the response to one change, in the order of the document.
  // A refused change can leave null there.
  const responses = Object.values(data ?? {}) as (OrderResponseFieldsFragment | null | undefined)[];
  // If the first change returns an order and the second null, the result is the first one's order.
  // It is undefined when no response has an order.
  return responses.findLast((response) => response?.order)?.order;
}

/** The order history has the stars at once, and loses them again if they are not accepted. */
export const mutateRateOrder = (orderRating: OrderRatingInput) =>
  runMutation(
    RateOrderDocument,
    { orderRating },
    {
      optimisticResponse: { rateOrder: { status: MutationResultStatus.Success, error: null } },
      // Runs first with the optimistic response and again with the real one. Apollo discards what
      // the first run wrote once the answer is there, so a refused rating needs no undoing here.
      update: (cache, { data }) => {
        const { orderId, rating, status } = orderRating;
        // A dismissal carries no rating and must not replace stars that are already there. A
        // refusal arrives as a status in the data, not as an error, so it has to be checked here.
        if (!rating || data?.rateOrder?.status !== MutationResultStatus.Success) return;
        // Changes just the `rating` field of the cached order, so the history need not be fetched
        // again. If the order is not in the cache, nothing happens.
        cache.modify({
          id: cache.identify({ __typename: 'OrderHistory', orderId }),
          fields: { rating: () => ({ __typename: 'OrderRating', status, rating }) },
        });
      },
    },
  );

/**
 * The support request travels in a variable that is also called `orderRating`. The shorthand
 * depends on the parameter's name, so renaming one means spelling out the other.
 */
export const mutateSubmitSupport = (orderRating: SupportInput) =>
  runMutation(SubmitSupportDocument, { orderRating });
