import type { Page } from 'playwright-core';

/** Holds back every auction until the returned function is called; `choose` picks its winners. */
export async function holdAds(
  phone: Page,
  choose: (skus: string[]) => string[],
): Promise<() => void> {
  const ads = Promise.withResolvers<void>();
  await phone.route('**/graphql', async (route) => {
    const { operationName, variables } = route.request().postDataJSON();
    if (operationName !== 'TopSortInfo') return route.fallback();
    const response = await route.fetch();
    const json = await response.json();
    json.data.topSortInfo.products = choose(variables.skuList).map((sku, index) => ({
      sku,
      topSortRank: index + 1,
      resolvedBidId: 'bid',
    }));
    await ads.promise;
    return route.fulfill({ response, json });
  });
  return ads.resolve;
}
