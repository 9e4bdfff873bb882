import { createGraphqlClient } from '@/api/client/graphqlClient';
import {
  fetchAllCategories,
  fetchBundles,
  fetchDynamicProductFields,
} from '@/api/services/catalog';
import { setBundlesAction } from '@/cart/bundles/bundleActions';
import {
  processInventoryResponse,
  processProductsDynamicFieldsResponse,
} from '@/catalog/catalogRefresh';
import { toHubState } from '@/session/addressConversions';
import { CONFIG } from '@/session/ConfigurationService';
import { findHubFor } from '@/session/hubLookups';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { exampleAddress } from '../../server/testing/customers.ts';
import { connectServer } from './connectServer';
import { type PartialState, createStore } from './createStore';
import { signIn } from './signIn';

type Store = ReturnType<typeof createStore>;

interface ShopOptions {
  /** The name of an example address. */
  city?: string;
  /** The first name of a seeded customer; a guest when absent. */
  customer?: string;
  assortment?: AssortmentType;
  state?: PartialState;
}

/** Chooses an example address, as the address screens do. */
export async function moveTo(store: Store, city: string): Promise<void> {
  const address = exampleAddress(city);
  const hubData = await findHubFor(address, store.getState());
  store.dispatch(updateHubState(toHubState(hubData, address)));
}

/** A connected server, and a store with the hub of an address, its catalogue and bundles. */
export async function openShop(options: ShopOptions = {}) {
  const {
    city = 'São Paulo',
    customer,
    assortment: assortmentType = AssortmentType.Core,
    state,
  } = options;
  const server = connectServer();
  const store = createStore(state);
  const client = await createGraphqlClient();
  CONFIG.setClient(client);
  store.dispatch(updateHubState({ currentAssortment: assortmentType }));
  await moveTo(store, city);
  const hubId = selectHubId(store.getState());
  if (customer) await signIn(server.world, store, customer);

  const [categories, prices, bundles] = await Promise.all([
    fetchAllCategories(hubId),
    fetchDynamicProductFields(hubId),
    fetchBundles(hubId, selectTimeZone(store.getState()) ?? ''),
  ]);
  store.dispatch(processInventoryResponse({ data: categories.data, assortmentType }));
  store.dispatch(processProductsDynamicFieldsResponse({ data: prices.data, assortmentType }));
  store.dispatch(setBundlesAction(bundles));
  return { ...server, store };
}
