// @vitest-environment node
import { type DocumentNode, getOperationAST, print } from 'graphql';
import { expect, onTestFinished, test } from 'vitest';
import * as operations from '@/api/operations.generated';
import { createAsk } from '../testing/ask.ts';
import { baseAddressOf, exampleAddress } from '../testing/customers.ts';
import { shippingAddresses } from '../testing/orders.ts';
import { createWorld } from '../world/world.ts';

const hubId = 'hub-br-sao-paulo';
/**
 * One world serves the whole run, so whatever one operation changes is still there for the tests
 * after it. A sample whose effect would disturb later tests has to undo it itself, as
 * `disableAccount` does.
 */
const world = createWorld();
const [ana] = world.people.values();
const ask = createAsk(world, ana?.id);
/**
 * Computed once, when the module loads: offers with a quantity of 10 or less are left out, and
 * later changes in quantity do not alter the list.
 */
const skus = [...(world.offers.get(hubId)?.values() ?? [])]
  .filter(({ quantity }) => quantity > 10)
  .map(({ sku }) => sku);
const lines = skus.slice(0, 4).map((sku) => ({ sku, quantity: 1 }));

const baseAddress = baseAddressOf(exampleAddress('São Paulo'));

/** Never sent: the app resolves the first locally and does not use the second. */
const unsent = ['appConfig', 'CartState'];
/**
 * Keyed by the operation's own name, not by the name of the export, because `unsent`, `samples`
 * and `send` all look operations up that way. A new operation in the generated module gets a test
 * without any change here.
 */
const documents = new Map(
  Object.entries(operations)
    .filter(([name]) => name.endsWith('Document'))
    .map(([, document]) => document as unknown as DocumentNode)
    .map((document) => [getOperationAST(document)?.name?.value ?? '', document] as const)
    .filter(([name]) => !unsent.includes(name)),
);

/**
 * The generated documents are syntax trees, so the tree is printed back to query text before it is
 * sent.
 */
async function send(name: string, variables: object) {
  const document = documents.get(name);
  return ask(document ? print(document) : '', variables);
}

/**
 * Every test calls this for an order of its own, so an operation that pays for or changes an order
 * does not affect the order that the next test uses.
 */
async function addOrder(): Promise<string> {
  const mutation = /* GraphQL */ `
    mutation ($lines: [ProductInput]!) {
      addOrder(
        products: $lines
        shippingAddress: ${shippingAddresses.BR}
        hubAddress: {}
        order: { hubId: "${hubId}" }
      ) { order { id } }
    }
  `;
  return (await ask(mutation, { lines })).data.addOrder.order.id;
}

/** Variables shared by several documents; each uses those that it declares. */
const shared = (orderId: string) => ({
  hubId,
  timeZone: 'America/Sao_Paulo',
  lat: '-23.5629',
  lng: '-46.669',
  orderId,
  uuid: orderId,
  payload: { orderId },
  sku: skus[0],
  skuList: skus,
  isActive: true,
});

/**
 * Creates a payment method through the app's own `AddPaymentMethod` document and wraps its id in
 * the variables that `initiateTovuPayment` takes. `kind` becomes the key of the input, and the id
 * is converted because the payload needs a number.
 */
async function newPayment(orderId: string, kind = 'starkBankPix') {
  const { data } = await send('AddPaymentMethod', { input: { [kind]: { execute: true } } });
  return { payload: { orderId, paymentMethodId: Number(data.addPaymentMethod.id) } };
}

/**
 * A function and not a plain object, so that it runs inside its test: it can then use the new
 * order's id, send preparatory operations and read the world as it is at that moment.
 */
type Sample = (orderId: string) => object | Promise<object>;

/**
 * Variables by operation name, for what `shared` lacks or has to be different. An operation
 * without an entry is sent with the shared variables alone, so a key that does not match an
 * operation's name exactly has no effect.
 */
const samples: Record<string, Sample> = {
  AddAttributes: () => ({ attributes: [{ name: 'riderNotes', value: 'Campainha' }] }),
  ageVerificationProducts: () => ({ where: { sku_in: skus } }),
  AddCartState: () => ({ lineItems: lines, options: { version: 1 } }),
  addOrder: () => ({
    products: lines,
    shippingAddress: {
      address1: 'Rua Oscar Freire, 900',
      latitude: '-23.5629',
      longitude: '-46.669',
    },
    hubAddress: {},
    order: { hubId },
  }),
  AddPaymentMethod: () => ({ input: { starkBankPix: { execute: true } } }),
  AddPoints: () => ({ points: 10 }),
  AddUserAddress: () => ({ address: { baseAddress } }),
  AddVoucher: () => ({ voucherCode: 'TOVU10' }),
  completePhoneNumberVerification: async () => {
    // The code exists only after it has been requested, so this step comes first; the newest text
    // message in the world then holds it.
    await send('startPhoneNumberVerification', { phoneNumber: ana?.phoneNumber });
    return { phoneNumber: ana?.phoneNumber, code: world.textMessages.at(-1)?.code };
  },
  DeleteStoredCard: () => ({ request: { paymentId: ana?.paymentMethods[0]?.id } }),
  DeleteUserAddress: () => ({ addressId: 'address-ana-office' }),
  disableAccount: () => {
    // The customer is shared by all tests, so the status is removed again, even if this test
    // fails. Otherwise later operations would run with a disabled account.
    onTestFinished(() => {
      delete ana?.accountStatus;
    });
    return {};
  },
  EditUserAddress: () => ({ address: { id: 'address-ana-home', isActive: true } }),
  GetAlgorithmPredictions: () => ({
    getAlgorithmPredictionsId: '13',
    getAlgorithmPredictionsFilterValues: [
      { id: 'hub_name', value: hubId },
      { id: 'number_of_products', value: '50' },
      { id: 'sku_list', value: skus.slice(0, 4).join(',') },
    ],
  }),
  GetBundles: () => ({ includedHubs: [hubId] }),
  GetCurrentCategoryScheduleFilter: () => ({
    categories: world.categories.BR.map(({ id }) => id),
  }),
  GetCurrentUserSurvey: () => ({ filter: { hub: hubId } }),
  // Replaces the shared `hubId`, here with `hub-br-sao-paulo-plus`.
  GetCurrentSuperSchedule: () => ({ hubId: `${hubId}-plus` }),
  getProductTitlesBySku: () => ({ where: { sku_in: skus } }),
  GetRecSpecificSkusRankings: () => ({ inputSkuList: skus }),
  // The id has two parts around a bar, and the query takes the second: `a|b` would give `b`.
  GetUserProfile: () => ({ getUserProfileId: ana?.id.split('|')[1] }),
  initiateTovuPayment: (orderId) => newPayment(orderId),
  rateOrder: (orderId) => ({ orderRating: { orderId, status: 'Dismissed' } }),
  SearchProducts: () => ({ searchTerm: 'leite' }),
  SearchQuerySuggestions: () => ({ searchTerm: 'lei' }),
  SetChoices: () => ({ hasTip: true, tipOption: '10', addsPoints: true, points: 10 }),
  SetScheduledDelivery: async (orderId) => {
    // The slot is taken from the server's own answer, so that its id, start and end belong
    // together.
    const { data } = await send('GetSlots', { hubId });
    const { id, begin_date, end_date } = data.slots[0];
    return { payload: { orderId, slotId: id, slotStart: begin_date, slotEnd: end_date } };
  },
  SetTip: () => ({ tipAmount: '5.00', tipOption: '10' }),
  shoppingList: () => ({ code: [...world.shoppingLists.keys()][0] }),
  startPhoneNumberVerification: () => ({ phoneNumber: ana?.phoneNumber }),
  SubmitAdditionalDetails: async (orderId) => {
    // Details can follow only on a payment that has begun, so one is started first, with a method
    // other than the default of `newPayment`.
    await send('initiateTovuPayment', await newPayment(orderId, 'adyenClickToPay'));
    return { payload: { orderId, details: { redirectResult: 'ok' } } };
  },
  SubmitSupport: (orderId) => ({ orderRating: { orderId, otherIssue: { isOtherIssue: true } } }),
  UpdateOrderStatus: async (orderId) => {
    // The balance is raised before the points are put on the order, and both steps precede the
    // change of status. The operation finds its order through the shared `orderId`.
    if (ana) ana.points = 100_000;
    await send('AddPoints', { orderId, points: 100_000 });
    return { status: 'PAID' };
  },
  UpdateSurveyProgress: () => ({
    input: {
      id: 'survey-shopping-habits',
      answers: [{ id: 'household-1', question: 'household' }],
    },
  }),
  UpdateTaxDetails: () => ({
    entityType: 'person',
    idType: 'cpf',
    identificationData: '52998224725',
  }),
  UpdateUser: () => ({ payload: { first_name: 'Ana', last_name: 'Lima' } }),
  UpdateUserBirthdate: () => ({ birthdate: '14/03/1991' }),
  UseRefundWallet: () => ({ useRefundWallet: false }),
  versionByPlatformAndCodeFromHubConfig: () => ({ platform: 'android', isoCode: 'BR' }),
};

// One test per document, named after its operation. The order is made first because its id feeds
// both the shared variables and the sample.
test.each([...documents.keys()])('%s gets a response without errors', async (name) => {
  const orderId = await addOrder();
  const sample = await samples[name]?.(orderId);
  // The sample is spread last, so its values win over shared ones of the same name. A missing
  // sample is undefined, and spreading that adds nothing.
  const { data, errors } = await send(name, { ...shared(orderId), ...sample });
  expect(errors).toBeUndefined();
  // The arguments are reversed on purpose: the answer is looked up in a list of the two results
  // that count as no data. A top-level field that is null or an empty list fails, while `false`, 0
  // or an empty object passes.
  for (const answer of Object.values(data)) expect([null, []]).not.toContainEqual(answer);
});
