import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewInstance } from 'react-native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectAreBundlesAwaited } from '@/cart/bundles/bundleSelectors';
import { type CartDisplayItem, selectCartItems } from '@/cart/cartDisplayItems';
import { selectCartTotalQuantity, selectIsCartWaitingForInventory } from '@/cart/cartSelectors';
import { useText } from '@/i18n/useText';
import { usePrevious } from '@/lib/usePrevious';
import { useStableCallback } from '@/lib/useStableCallback';
import { useReplacedFocus } from '@/platform/browser/useReplacedFocus';
import { setPreviousRoute } from '@/platform/navigation/navigationRef';
import { type ViewChange, WaitForCatalogue, useProductImpressions } from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { Divider, generateTestID } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { useOpenCartProduct } from '../../useOpenCartProduct';
import { CartRecommendedProductsLane } from '../CartRecommendedProductsLane';
import { CartBundleBox } from './CartBundleBox';
import { CartImportItemsRow } from './CartImportItemsRow';
import { CartLinesPlaceholder } from './CartLinesPlaceholder';
import { CartLink } from './CartLink';
import { CartListHeader } from './CartListHeader';
import { CartProductItem } from './CartProductItem';
import { CartSummary } from './CartSummary';
import { EmptyCart } from './EmptyCart';

/** A single line, or the lines of an active bundle. */
type Entry = CartDisplayItem | CartDisplayItem[];

const NO_ENTRIES: Entry[] = [];
const MAX_WAIT_FOR_BUNDLES_MS = 3000;

/** Without the position, so that a line keeps its stepper's pending taps when one above it goes. */
const keyOf = (entry: Entry) => (Array.isArray(entry) ? `bundle_${entry[0]?.bundleId}` : entry.sku);

interface CartProductsContainerProps {
  campaignTrackerArgs?: CampaignTrackerArgs;
  /** The view around the list. */
  area: RefObject<ViewInstance | null>;
}

/** The cart's scrolling body. */
export function CartProductsContainer({ area, ...props }: CartProductsContainerProps) {
  const t = useText();
  const areBundlesDue = useAreBundlesDue();
  const items = useAppSelector(selectCartItems);
  const entries = areBundlesDue ? NO_ENTRIES : items;
  // Units of products that have left the catalogue have no entry.
  const hasUnits = useAppSelector((state) => selectCartTotalQuantity(state) > 0);
  const isWaiting =
    useAppSelector(selectIsCartWaitingForInventory) || (areBundlesDue && items.length > 0);
  const hasEntries = entries.length > 0;
  const canImport = useFeatureFlag('showWebApp');
  const hasLane = useFeatureFlag('showCartRecommendedProducts') && hasEntries;
  const openProduct = useOpenCartProduct(props.campaignTrackerArgs);
  const { addItems, importList } = useCartListNavigation();
  const impressions = useLineImpressions();
  // What takes the place of a line that had the focus gets it.
  const keys = entries.map(keyOf);
  const nextFocus = useReplacedFocus(area, keys.join());
  const changedPlace = useChangedPlace(keys);

  return (
    <FlatList
      {...generateTestID('cart-products-list')}
      {...impressions}
      data={entries}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <View ref={index === changedPlace ? nextFocus : undefined} style={styles.entry}>
          {Array.isArray(item) ? (
            <CartBundleBox lines={item} onPress={openProduct} />
          ) : (
            <CartProductItem item={item} onPress={openProduct} />
          )}
        </View>
      )}
      ListHeaderComponent={CartListHeader}
      ListEmptyComponent={
        isWaiting ? (
          <WaitForCatalogue>
            <CartLinesPlaceholder />
          </WaitForCatalogue>
        ) : (
          <EmptyCart
            ref={nextFocus}
            showCartImport={canImport}
            onAddItemsPress={addItems}
            onCartImportPress={importList}
          />
        )
      }
      ListFooterComponent={
        <View style={styles.footer}>
          {hasEntries && (
            <CartLink
              testID="add-more-items-button"
              label={t('Add More Items')}
              onPress={addItems}
            />
          )}
          <Divider style={Styles.marginTop20} />
          {hasUnits && !isWaiting && <CartSummary />}
          {canImport && hasEntries && <CartImportItemsRow onPress={importList} />}
          {hasLane && <CartRecommendedProductsLane {...props} rowNumber={entries.length} />}
        </View>
      }
      initialNumToRender={6}
      // By default ten screens of lines would render while the cart slides in.
      windowSize={5}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

/** Bundles move lines into their groups, so the first lines wait for them, though not for ever. */
function useAreBundlesDue(): boolean {
  const areAwaited = useAppSelector(selectAreBundlesAwaited);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), MAX_WAIT_FOR_BUNDLES_MS);
    return () => clearTimeout(timer);
  }, []);
  return areAwaited && !isLate;
}

/** The index at which the last render changed the list, or that of the new last entry. */
function useChangedPlace(keys: string[]): number {
  const lastKeys = usePrevious(keys) ?? keys;
  const place = keys.findIndex((key, index) => key !== lastKeys[index]);
  return place < 0 ? keys.length - 1 : place;
}

function useCartListNavigation() {
  const navigation = useNavigation();
  return {
    addItems: () => {
      setPreviousRoute('CartScreen');
      navigation.navigate('BottomTabNavigator', {
        screen: 'Explore',
        params: { screen: 'ExploreTabScreen' },
      });
    },
    importList: () => {
      AnalyticsService.trackEnterWebOtpClicked();
      navigation.navigate('CartImportOtpValidationScreen');
    },
  };
}

/** Reports the single lines that are seen; a bundle's box is not one product. */
function useLineImpressions() {
  const lines = useProductImpressions({ waitForInteraction: false });
  const onViewableItemsChanged = useStableCallback((info: { changed: ViewChange<Entry>[] }) =>
    lines.onViewableItemsChanged({
      changed: info.changed.flatMap(({ item, ...change }) =>
        Array.isArray(item) ? [] : { item, ...change },
      ),
    }),
  );
  return { viewabilityConfig: lines.viewabilityConfig, onViewableItemsChanged };
}

const styles = StyleSheet.create({
  // Room for the footer panel, which floats over the list.
  content: { paddingBottom: vp(210) },
  entry: { marginTop: vp(8) },
  footer: { marginTop: vp(25) },
});
