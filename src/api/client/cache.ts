import { type FieldMergeFunction, InMemoryCache, type TypePolicies } from '@apollo/client';

/** A response without the record says nothing, so what is known of it stays. */
const mergeKnown: FieldMergeFunction = (existing, incoming, { mergeObjects }) =>
  incoming ? mergeObjects(existing, incoming) : (existing ?? null);

/** Cache keys of the types that are not identified by `id`, and records that several queries fill. */
export const typePolicies: TypePolicies = {
  InventoryByHubIdSkuList: { keyFields: ['hubId'] },
  GraphCmsMainCategory: { keyFields: ['wemu_id'] },
  GraphCmsSubCategory: { keyFields: ['wemu_id'] },
  OrderHistory: { keyFields: ['orderId'] },
  Product: { keyFields: ['sku'] },
  Query: { fields: { getCustomerData: { merge: mergeKnown } } },
};

export const wemuCache = () => new InMemoryCache({ typePolicies });
