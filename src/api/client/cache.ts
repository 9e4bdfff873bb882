import { InMemoryCache, type TypePolicies } from '@apollo/client';

/** What tells records of a server type apart, where that is not `id`. */
export const typePolicies: TypePolicies = {
  InventoryByHubIdSkuList: { keyFields: ['hubId'] },
  GraphCmsMainCategory: { keyFields: ['wemu_id'] },
  GraphCmsSubCategory: { keyFields: ['wemu_id'] },
  Product: { keyFields: ['sku'] },
};

export const wemuCache = () => new InMemoryCache({ typePolicies });
