import { useNavigation } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { MaxDiscountCapScreenParams } from '@/navigation/routes';

/** The handler of an "Info" link about the discount cap. */
export function useOpenDiscountDetails() {
  const navigation = useNavigation();
  return (details: MaxDiscountCapScreenParams) => {
    AnalyticsService.trackLearnMoreMaxCapClicked();
    navigation.navigate('MaxDiscountCapScreen', details);
  };
}
