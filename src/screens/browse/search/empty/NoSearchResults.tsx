import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { CategorySwimlaneContainer, PreviouslyPurchasedSwimlaneContainer } from '@/screens/widgets';
import { LoadedContent, Toast, generateTestID } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { ProductRequestWidget } from '../ProductRequestWidget';
import type { SearchActions } from '../useSearchActions';
import { useBuyAgainTracking } from './useBuyAgainTracking';

export interface NoSearchResultsProps extends Pick<SearchActions, 'onProductCardPress'> {
  noResultsLabel: string;
  error?: unknown;
  onRetry: () => void;
}

const toastTextColor = Colors.systemError500;

/** Apologises for a search that found nothing or failed, and offers other ways to shop. */
export function NoSearchResults({
  noResultsLabel,
  error,
  onRetry,
  onProductCardPress,
}: NoSearchResultsProps) {
  const t = useText();
  const [isToastShown, setIsToastShown] = useState(true);
  const buyAgainTitle = t('Buy Again!');
  const { laneRef, onLoadCompleted } = useBuyAgainTracking(buyAgainTitle);

  return (
    <ScrollView {...generateTestID('no-search-results')} keyboardShouldPersistTaps="handled">
      <LoadedContent error={error} onRetry={onRetry}>
        <Toast
          kind="error"
          visible={isToastShown}
          text={noResultsLabel}
          iconColor={toastTextColor}
          shouldShowX
          handleClose={() => setIsToastShown(false)}
          textStyle={{ color: toastTextColor }}
          style={styles.toast}
        />
      </LoadedContent>
      <PreviouslyPurchasedSwimlaneContainer
        ref={laneRef}
        title={buyAgainTitle}
        onPressProduct={onProductCardPress}
        onLoadCompleted={onLoadCompleted}
      />
      {/* After a failure, the shop may well have the product. */}
      {!error && (
        <View {...generateTestID('product-request-widget')} style={styles.request}>
          <ProductRequestWidget />
        </View>
      )}
      <CategorySwimlaneContainer />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  toast: { paddingTop: vp(16), paddingBottom: vp(12), paddingHorizontal: vp(17) },
  request: { marginTop: vp(12), marginBottom: vp(16) },
});
