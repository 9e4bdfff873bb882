import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import type { namedOperations } from '../operations.generated';

type Operations = typeof namedOperations;

/**
 * What these requests are for. The server always has it, if only as an empty list, so a response
 * without it says nothing. Any other field may be empty: no store delivers to an address, and
 * newcomers, the cart or a category have no schedule of their own.
 */
const SUBJECTS: Partial<
  Record<keyof Operations['Query'] | keyof Operations['Mutation'], string[]>
> = {
  allCategories: ['availableCategories.categories'],
  dynamicProductFields: ['availableCategories.products'],
  GetBundles: ['getBundlesV2.results'],
  SearchProducts: ['searchProducts'],
  GetCurrentHomeSchedule: ['getCurrentHomeSchedule'],
  GetCurrentSuperSchedule: ['getCurrentSuperSchedule'],
  CountriesFromHubConfig: ['countries'],
  CheckUserV2: ['checkUserV2'],
  Addresses: ['getUserAddresses.addresses'],
  getPaymentMethods: [
    'paymentMethodsForCountryV2.paymentMethods',
    'paymentMethodsForCountryV2.storedPaymentMethods',
  ],
  GetSlots: ['slots'],
  ValidateOrder: ['validateOrder'],
  PaymentStatus: ['paymentStatus'],
  activeOrders: ['getUserActiveOrders'],
  orderStatus: ['getOrderStatus'],
  orderDetails: ['order'],
  OrderHistories: ['orderHistories'],
  getCustomerData: ['getCustomerData'],
  getCustomerDataReferralCode: ['getCustomerData'],
};

/** A store that sells nothing would not be open to the app. */
const NEVER_EMPTY = new Set<string | undefined>(['allCategories', 'dynamicProductFields']);

export class EmptyResponseError extends Error {}

const read = (data: unknown, path: string): unknown =>
  path
    .split('.')
    .reduce<unknown>((value, field) => (value as Record<string, unknown> | null)?.[field], data);

/**
 * Fails a request whose response holds nothing where there must be something: nobody knows then what
 * the server has, or did. The request is sent again, and what the app had before stays.
 */
export const emptyResponseLink = new ApolloLink((operation, forward) => {
  const { operationName } = operation;
  const subjects = SUBJECTS[operationName as keyof typeof SUBJECTS] ?? [];
  const isEmpty = (value: unknown) =>
    value == null || (NEVER_EMPTY.has(operationName) && Array.isArray(value) && !value.length);
  return forward(operation).pipe(
    tap(({ data, errors }) => {
      if (errors?.length) return;
      if (!data) throw new EmptyResponseError('The response has no data');
      const missing = subjects.find((path) => isEmpty(read(data, path)));
      if (missing) throw new EmptyResponseError(`The response has no ${missing}`);
    }),
  );
});
