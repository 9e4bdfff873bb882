import { lruMemoize } from '@reduxjs/toolkit';
import type { AllCategoriesQuery, DynamicProductFieldsQuery } from '@/api/operations.generated';
import { parseCatalogResponseToStateEntries } from '@/api/parsers/products/catalogResponse';
import { parseAndValidatePriceAndQuantityData } from '@/api/parsers/products/pricesAndStock';
import type { ProductDynamicFields } from '@/api/parsers/products/productRecords';
import { isEqual } from '@/lib/keepUnchanged';
import type { AppThunk } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { AssortmentType } from '@/state/schemaEnums.generated';
import {
  setCatalog,
  setCatalogPlus,
  setCategories,
  setCategoriesPlus,
  setProductDynamicFields,
  setProductDynamicFieldsPlus,
  setProductStaticFields,
  setProductStaticFieldsPlus,
  setProductsCategoriesMap,
  setProductsCategoriesMapPlus,
} from './productsSlice';

interface Refresh<Data> {
  data?: Data | null;
  assortmentType?: AssortmentType | null;
}

// Most polls return the same response. Comparing is much cheaper than parsing thousands of products
// again.
const ofEachAssortment = { equalityCheck: isEqual, maxSize: 2 };
const readCatalogue = lruMemoize(parseCatalogResponseToStateEntries, ofEachAssortment);
const readPricesAndStock = lruMemoize(parseProductDynamicFieldsResponse, ofEachAssortment);

/** Stores the category tree and the static fields of the requested assortment. */
export const processInventoryResponse =
  ({ data, assortmentType }: Refresh<AllCategoriesQuery>): AppThunk =>
  (dispatch) => {
    const isCore = assortmentType === AssortmentType.Core;
    const ending = isCore ? '' : ' PLUS';
    const { catalog, categories, productDataMap, productsCategoriesMap } = readCatalogue(
      data,
      assortmentType,
    );

    LOG.info(`Refreshing categories${ending}`);
    dispatch((isCore ? setCategories : setCategoriesPlus)(categories));
    LOG.info(`Refreshing product static fields${ending}`);
    dispatch((isCore ? setProductStaticFields : setProductStaticFieldsPlus)(productDataMap));
    LOG.info(`Refreshing sku -> categories & subcategories${ending}`);
    dispatch(
      (isCore ? setProductsCategoriesMap : setProductsCategoriesMapPlus)(productsCategoriesMap),
    );
    LOG.info(`Refreshing full catalog (except dynamic fields)${ending}`);
    dispatch((isCore ? setCatalog : setCatalogPlus)(catalog));
  };

/** Stores the prices and the stock of the requested assortment. */
export const processProductsDynamicFieldsResponse =
  ({ data, assortmentType }: Refresh<DynamicProductFieldsQuery>): AppThunk =>
  (dispatch) => {
    const isCore = assortmentType === AssortmentType.Core;
    const fields = readPricesAndStock(data);
    dispatch((isCore ? setProductDynamicFields : setProductDynamicFieldsPlus)(fields));
  };

function parseProductDynamicFieldsResponse(
  response?: DynamicProductFieldsQuery | null,
): Record<string, ProductDynamicFields> {
  const fields: Record<string, ProductDynamicFields> = Object.create(null);
  for (const product of parseAndValidatePriceAndQuantityData(response))
    fields[product.sku] = product;
  return fields;
}
