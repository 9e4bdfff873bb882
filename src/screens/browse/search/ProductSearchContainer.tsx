import { type ReactNode, memo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { APP_NAME, PLUS_ASSORTMENT_APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { useDidHubChange } from '@/state/session/changeDetectors';
import { SEARCH_BAR_HEIGHT } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { SearchBar } from './bar/SearchBar';
import { ProductRequestModalToast } from './ProductRequestModalToast';
import { ProductSearchResultsContainer } from './results/ProductSearchResultsContainer';
import type { SearchActions } from './useSearchActions';

interface ProductSearchContainerProps extends SearchActions {
  autoFocus?: boolean;
  backButton?: ReactNode;
  disableWidgetsRecordInteractionOnMount: boolean;
  showProductRequestToastConfirmation?: boolean;
  onRemoveRequestToast: () => void;
  style?: StyleProp<ViewStyle>;
  searchBarContainerStyle?: StyleProp<ViewStyle>;
  searchResultContainerStyle?: StyleProp<ViewStyle>;
}

/** Holds the term that joins the search bar to its results. */
export const ProductSearchContainer = memo(function ProductSearchContainer({
  autoFocus,
  backButton,
  showProductRequestToastConfirmation = false,
  onRemoveRequestToast,
  style,
  searchBarContainerStyle,
  searchResultContainerStyle,
  ...resultsProps
}: ProductSearchContainerProps) {
  const t = useText();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const [currentTermToSearch, setCurrentTermToSearch] = useState('');
  // Counted, because the same term is searched again after a failure.
  const [searchCount, setSearchCount] = useState(0);
  const [timestampFromSearchInput, setTimestampFromSearchInput] = useState<number>();

  const didHubChange = useDidHubChange();
  const [hadHubChanged, setHadHubChanged] = useState(didHubChange);
  if (didHubChange !== hadHubChanged) {
    setHadHubChanged(didHubChange);
    if (didHubChange) setCurrentTermToSearch('');
  }

  const placeholder = isPlus
    ? t('Search in {appName}', { appName: PLUS_ASSORTMENT_APP_NAME })
    : t('Search {appName}', { appName: APP_NAME });

  // The bar comes first for screen readers and the Tab key; `zIndex` draws it above the results.
  return (
    <View style={[Styles.flex1, style]}>
      <SearchBar
        autoFocus={autoFocus}
        backButton={backButton}
        inputPlaceholder={placeholder}
        cancelButtonLabel={t('Cancel')}
        searchBarContainerStyle={searchBarContainerStyle}
        setCurrentTermToSearch={(term) => {
          setCurrentTermToSearch(term);
          setSearchCount((count) => count + 1);
        }}
        setTimestampFromSearchInput={setTimestampFromSearchInput}
        onFocusCallback={() => AnalyticsService.trackSearchClicked()}
      />
      <ProductRequestModalToast
        visible={showProductRequestToastConfirmation}
        text={t('We received your request.')}
        onClosePress={onRemoveRequestToast}
        style={styles.toast}
      />
      <ProductSearchResultsContainer
        {...resultsProps}
        currentTermToSearch={currentTermToSearch}
        searchCount={searchCount}
        timestampFromSearchInput={timestampFromSearchInput}
        containerStyle={[styles.results, searchResultContainerStyle]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  toast: { top: vp(35) },
  results: {
    position: 'absolute',
    top: SEARCH_BAR_HEIGHT,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: Colors.backgroundPrimary50,
  },
});
