import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { PredictionAlgorithms } from '@/catalog/useRecommendedProducts';

/** How analytics knows the cart's recommendations; the title is English in every language. */
export const recommendationsCampaign = (
  algorithm: string = PredictionAlgorithms.DidYouForgetSomething,
) => ({
  containerType: WidgetTypes.CART_RECOMMENDED_PRODUCTS,
  campaignType: WidgetTypes.SINGLE_PRODUCT_SWIMLANE,
  campaignId: WidgetTypes.CART_RECOMMENDED_PRODUCTS,
  title: 'Did you forget something?',
  recommendationsAlgorithmModel: { 'Algo ID': algorithm },
});
