import { useEffect, useEffectEvent, useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { mapProductsToSkus } from '../productRecord';
import { combineTopsortProductsAndCampaignProducts } from './combineTopsortProductsAndCampaignProducts';
import { fetchSponsoredProducts } from './fetchSponsoredProducts';
import {
  selectSponsoredData,
  selectSponsoredProductsByCategoryId,
} from './sponsoredProductsSelectors';

/** The products of a lane with the sponsored ones in front, once it is known which they are. */
export function useTopSortProducts(
  /** The category or campaign of the lane. */
  id: string,
  products: InventoryProduct[],
  topsortEnabled = false,
  vondRecSortEnabled = false,
  /** Also merges cached results that another lane has fetched. */
  mergeCached = false,
): { products: InventoryProduct[]; hasTopsortData: boolean } {
  const dispatch = useAppDispatch();
  const sponsored = useAppSelector(
    (state) => selectSponsoredProductsByCategoryId(state, id),
    shallowEqual,
  );
  const skus = useMemo(() => mapProductsToSkus(products), [products]);

  const isEnabled = topsortEnabled || vondRecSortEnabled;
  // The cache, not a flag, so that an entry added and cleared between renders is noticed.
  const cacheToFill = useAppSelector((state) => {
    const cache = selectSponsoredData(state);
    return isEnabled && (!cache[id] || cache[id].isRefetchDue) ? cache : undefined;
  });

  const load = useEffectEvent(() => {
    void dispatch(
      fetchSponsoredProducts({ categoryId: id, skus, topsortEnabled, vondRecSortEnabled }),
    );
  });
  useEffect(() => {
    if (topsortEnabled || vondRecSortEnabled) load();
  }, [id, skus, topsortEnabled, vondRecSortEnabled]);
  useEffect(() => {
    if (cacheToFill) load();
  }, [cacheToFill]);

  const hasTopsortData = (topsortEnabled || mergeCached) && sponsored.length > 0;
  return useMemo(
    () => ({
      products: hasTopsortData
        ? combineTopsortProductsAndCampaignProducts(sponsored, products)
        : products,
      hasTopsortData,
    }),
    [hasTopsortData, sponsored, products],
  );
}
