import { InMemoryCache, type TypePolicies } from '@apollo/client';

/** Cache keys of the types that are not identified by `id`, and records that several queries fill. */
export const typePolicies: TypePolicies = {
  InventoryByHubIdSkuList: { keyFields: ['hubId'] },
  GraphCmsMainCategory: { keyFields: ['wemu_id'] },
  GraphCmsSubCategory: { keyFields: ['wemu_id'] },
  OrderHistory: { keyFields: ['orderId'] },
  Product: { keyFields: ['sku'] },
  Query: { fields: { getCustomerData: { merge: true } } },
};

export const wemuCache = () => new InMemoryCache({ typePolicies });
