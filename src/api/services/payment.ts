/*
 * Sends the payment operations: listing, adding and deleting payment methods, starting a payment
 * and checking its state. The functions keep no state and differ mainly in the wrapper that the
 * variables need, such as `input`, `request` or `payload`. They pass no options to `runQuery` and
 * `runMutation`, so a refused payment request with a GraphQL error rejects and the caller has to
 * catch it.
 */
import {
  type AddPaymentMethodInput,
  AddPaymentMethodDocument,
  DeleteStoredCardDocument,
  GetPaymentMethodsDocument,
  InitTransactionPosDocument,
  InitiateTovuPaymentDocument,
  PaymentStatusDocument,
  SubmitAdditionalDetailsDocument,
} from '../operations.generated';
import { runMutation, runQuery } from './run';

export const fetchGetPaymentMethods = () => runQuery(GetPaymentMethodsDocument, {});

/** The bill of an order, found by the order's identifier. */
export const fetchPaymentStatus = (uuid: string) => runQuery(PaymentStatusDocument, { uuid });

export const mutateAddPaymentMethod = (input: AddPaymentMethodInput) =>
  runMutation(AddPaymentMethodDocument, { input });

export const mutateDeleteStoredCard = (paymentId: string) =>
  runMutation(DeleteStoredCardDocument, { request: { paymentId } });

/**
 * An undefined security code disappears when the variables are turned into JSON, so the server
 * sees no such field.
 */
export const mutateInitiateTovuPayment = (
  orderId: string,
  paymentMethodId: number,
  paymentEncryptedSecurityCode?: string,
) =>
  runMutation(InitiateTovuPaymentDocument, {
    payload: { orderId, paymentMethodId, paymentEncryptedSecurityCode },
  });

/** The customer will pay by card at the door. */
export const mutateInitTransactionPOS = (orderId: string) =>
  runMutation(InitTransactionPosDocument, { orderId });

/**
 * `redirectResult` goes one level deeper than `orderId`, inside `details`.
 */
export const mutateSubmitAdditionalDetails = (orderId: string, redirectResult: string) =>
  runMutation(SubmitAdditionalDetailsDocument, {
    payload: { orderId, details: { redirectResult } },
  });
