import { useNavigation } from '@react-navigation/native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';

/** Opens a product's page, and tracks nothing. */
export function useNavigateToProduct() {
  const navigation = useNavigation();
  return (
    product: CardProduct,
    location?: LocationAttributes,
    campaignTrackerArgs?: CampaignTrackerArgs,
  ) =>
    navigation.navigate('ProductDetailsStack', {
      screen: 'ProductDetailsScreen',
      params: { product, location, campaignTrackerArgs },
    });
}
