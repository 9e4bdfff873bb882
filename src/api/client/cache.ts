import { InMemoryCache, type TypePolicies } from '@apollo/client';

/** Cache keys of the types that are not identified by `id`. */
export const typePolicies: TypePolicies = {
  InventoryByHubIdSkuList: { keyFields: ['hubId'] },
  GraphCmsMainCategory: { keyFields: ['wemu_id'] },
  GraphCmsSubCategory: { keyFields: ['wemu_id'] },
  OrderHistory: { keyFields: ['orderId'] },
  Product: { keyFields: ['sku'] },
};

export const wemuCache = () => new InMemoryCache({ typePolicies });
