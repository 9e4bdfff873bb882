import type { namedOperations } from '../operations.generated';

type Operations = typeof namedOperations;
type QueryName = keyof Operations['Query'];
type MutationName = keyof Operations['Mutation'];

/** What is special about a request. */
interface Rule {
  /**
   * Whether it may be sent again when its response was lost, since the server may have acted: never what
   * would order, charge, save or text twice, or be refused because a code is used up or the account gone.
   */
  mayRepeat: boolean;
  /**
   * How long each attempt may take, to the end of its response. When the last of these has passed, the
   * caller has waited long enough. The server may still act: a short limit must never call a payment failed.
   */
  limitsMs: number[];
  /**
   * How long a query is without a response before it is sent again. After as long a silence, its response
   * always means that an outage is over.
   */
  silenceMs: number;
  /**
   * What it is for. The server always has it, if only as an empty list, so a response without it has
   * failed. Any other field may be empty: no store delivers to an address, and newcomers, the cart or a
   * category have no schedule of their own.
   */
  mustHave: string[];
  /** Whether an empty list is no response either. */
  isNeverEmpty: boolean;
  /** Whether it makes sense only for a customer, so that it is not sent again for the guest after them. */
  isForCustomer: boolean;
}

const USUAL: Rule = {
  mayRepeat: true,
  // A phone that has changed networks may never get a response to what it sent before.
  limitsMs: [10_000],
  silenceMs: 4000,
  mustHave: [],
  isNeverEmpty: false,
  isForCustomer: false,
};

/** The customer waits for it. The second time the network may just be slow. */
const REPEATED = { mayRepeat: true, limitsMs: [6000, 10_000] };
const ONCE = { mayRepeat: false, limitsMs: [15_000] };
/** A bank may take its time, and the checkout asks for the payment's status meanwhile. */
const PAYMENT_LIMITS_MS = [60_000];

/** For a response that takes long over a slow network, where a second one would compete with it. */
const LARGE = { limitsMs: [60_000], silenceMs: 8000 };
/** A store that sells nothing would not be open to the app. */
const CATALOGUE = { ...LARGE, isNeverEmpty: true };

/** A mutation has to say whether it may be repeated. A query changes nothing, and usually may. */
const RULES: Record<MutationName, Partial<Rule> & Pick<Rule, 'mayRepeat'>> &
  Partial<Record<QueryName, Partial<Rule>>> = {
  initiateTovuPayment: { mayRepeat: false, limitsMs: PAYMENT_LIMITS_MS },
  initTransactionPOS: { mayRepeat: false, limitsMs: PAYMENT_LIMITS_MS },
  // These only complete an order or a payment that exists.
  SubmitAdditionalDetails: { mayRepeat: true, limitsMs: PAYMENT_LIMITS_MS },
  UpdateOrderStatus: { mayRepeat: true, limitsMs: PAYMENT_LIMITS_MS },

  addOrder: ONCE,
  AddPaymentMethod: ONCE,
  AddUserAddress: ONCE,
  completePhoneNumberVerification: ONCE,
  disableAccount: ONCE,
  startPhoneNumberVerification: ONCE,
  SubmitSupport: ONCE,

  AddAttributes: REPEATED,
  AddCartState: REPEATED,
  AddFreeDeliveryToken: REPEATED,
  AddPoints: REPEATED,
  AddVoucher: REPEATED,
  // A card vault has to respond first.
  DeleteStoredCard: { mayRepeat: true, limitsMs: [15_000] },
  DeleteUserAddress: REPEATED,
  EditUserAddress: REPEATED,
  insertUser: REPEATED,
  rateOrder: REPEATED,
  RemoveFreeDeliveryToken: REPEATED,
  RemovePoints: REPEATED,
  RemoveVoucher: REPEATED,
  SetChoices: REPEATED,
  SetInstantDelivery: REPEATED,
  SetScheduledDelivery: REPEATED,
  SetTip: REPEATED,
  UpdateSurveyProgress: REPEATED,
  UpdateTaxDetails: REPEATED,
  UpdateUser: REPEATED,
  UpdateUserBirthdate: REPEATED,
  UseRefundWallet: REPEATED,
  ValidateOrder: { ...REPEATED, mustHave: ['validateOrder'] },

  allCategories: { ...CATALOGUE, mustHave: ['availableCategories.categories'] },
  dynamicProductFields: { ...CATALOGUE, mustHave: ['availableCategories.products'] },
  GetBundles: { ...LARGE, mustHave: ['getBundlesV2.results'] },

  // Without them screens show what they have, and a later response would change that under the
  // customer's finger.
  GetUserProfile: { limitsMs: [4000] },
  TopSortInfo: { limitsMs: [2000] },
  GetRecSpecificSkusRankings: { limitsMs: [2000] },
  // A correction of the cart waits for them, and is told only within `HUB_CHANGE_WINDOW_MS`.
  getProductTitlesBySku: { limitsMs: [4000] },

  // Sent every ten seconds, maybe to a server that is down. The time between two is no outage.
  NetworkCheck: { mayRepeat: false, limitsMs: [4000], silenceMs: 15_000 },

  activeOrders: { mustHave: ['getUserActiveOrders'] },
  Addresses: { mustHave: ['getUserAddresses.addresses'] },
  CheckUserV2: { mustHave: ['checkUserV2.profileStatus'] },
  CountriesFromHubConfig: { mustHave: ['countries'] },
  getCustomerData: { mustHave: ['getCustomerData'], isForCustomer: true },
  getCustomerDataReferralCode: { mustHave: ['getCustomerData'], isForCustomer: true },
  GetCurrentHomeSchedule: { mustHave: ['getCurrentHomeSchedule'] },
  GetCurrentSuperSchedule: { mustHave: ['getCurrentSuperSchedule'] },
  getPaymentMethods: {
    mustHave: [
      'paymentMethodsForCountryV2.paymentMethods',
      'paymentMethodsForCountryV2.storedPaymentMethods',
    ],
  },
  GetSlots: { mustHave: ['slots'] },
  orderDetails: { mustHave: ['order'] },
  OrderHistories: { mustHave: ['orderHistories'], isForCustomer: true },
  orderStatus: { mustHave: ['getOrderStatus'] },
  PaymentStatus: { mustHave: ['paymentStatus'] },
  SearchProducts: { mustHave: ['searchProducts'] },
};

export const ruleOf = (operationName = ''): Rule => ({
  ...USUAL,
  ...RULES[operationName as keyof typeof RULES],
});
