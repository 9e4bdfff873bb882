import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IS_ANDROID } from '@/platform/constants';
import { BackButton, Screen } from '@/ui';
import { vp } from '@/ui/theme';
import { ProductSearchContainer } from './ProductSearchContainer';
import { useSearchActions } from './useSearchActions';

const trackScreenViewed = () => AnalyticsService.trackSearchScreenViewed();

/** The search tab. */
export function SearchScreen() {
  const navigation = useNavigation();
  const { backButtonIsVisible, showProductRequestToastConfirmation } =
    useRouteParams<'SearchScreen'>();
  const { top } = useSafeAreaInsets();
  const actions = useSearchActions();
  useFocusEffect(trackScreenViewed);

  return (
    <Screen style={{ paddingTop: top + (IS_ANDROID ? 10 : 0) }}>
      <ProductSearchContainer
        {...actions}
        autoFocus={backButtonIsVisible}
        backButton={
          backButtonIsVisible && (
            <BackButton onPress={() => navigation.goBack()} containerStyle={styles.backButton} />
          )
        }
        disableWidgetsRecordInteractionOnMount
        showProductRequestToastConfirmation={showProductRequestToastConfirmation}
        onRemoveRequestToast={() =>
          navigation.setParams({ showProductRequestToastConfirmation: false })
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  backButton: { alignSelf: 'center', marginRight: vp(5) },
});
