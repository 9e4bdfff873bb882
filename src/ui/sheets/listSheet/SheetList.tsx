import type { ComponentType, ReactElement, ReactNode, Ref } from 'react';
import { FlatList, type FlatListProps, type ScrollViewProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { WINDOW_HEIGHT } from '@/platform/constants';
import { LAYOUT_SIZES } from '../../productCard/productCardSizes';
import { SIDE_PADDING, SectionGrid, type SectionGridProps, keyOf } from './SectionGrid';
import { SheetScrollable } from './SheetScrollable';

type PassedListProps<Item> = Pick<
  FlatListProps<Item>,
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
  | 'ListEmptyComponent'
  | 'stickyHeaderIndices'
  | 'viewabilityConfig'
  | 'extraData'
  | 'scrollEnabled'
  | 'onScrollToIndexFailed'
>;

export interface SheetListProps<Item>
  extends PassedListProps<Item>, Partial<SectionGridProps<Item>> {
  /** The list: a `FlatList`, unless there are `sections` or a `customList`. */
  ref?: Ref<FlatList<Item>>;
  /** Without `renderItem`, each item is the element to render. */
  data?: readonly Item[];
  /** Estimates of a row's height. They only decide how many rows are in the first render. */
  productCardLayout?: keyof typeof LAYOUT_SIZES;
  contentHeight?: number;
  /** Gets the props of a `FlatList`, and `sections` as they are. */
  // oxlint-disable-next-line typescript/no-explicit-any -- each kind of list has its own props
  customList?: ComponentType<any>;
}

interface SheetBodyProps {
  contentOffset: SharedValue<number>;
  paddingBottom: number;
}

const renderAsItIs = ({ item }: { item: unknown }) => item as ReactNode;

export function SheetList<Item>({
  data = [],
  sections,
  renderItem = renderAsItIs,
  renderSectionHeader,
  stickySectionHeadersEnabled,
  numColumns = 1,
  productCardLayout = numColumns > 1 ? 'small' : undefined,
  contentHeight = productCardLayout && LAYOUT_SIZES[productCardLayout].height,
  customList: CustomList,
  removeDefaultPadding = false,
  contentOffset,
  paddingBottom,
  ...passed
}: SheetListProps<Item> & SheetBodyProps) {
  const sidePadding = { paddingHorizontal: removeDefaultPadding ? 0 : SIDE_PADDING };
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) =>
    contentOffset.set(-nativeEvent.contentOffset.y);

  // No `getItemLayout`: it would miss the header and the cells' margins, and skew the impressions.
  const common = {
    ...passed,
    numColumns,
    onScroll,
    scrollEventThrottle: 16,
    initialNumToRender: contentHeight ? Math.ceil(WINDOW_HEIGHT / contentHeight) + 1 : 20,
    keyboardShouldPersistTaps: 'handled',
    bounces: false,
    overScrollMode: 'never',
    showsVerticalScrollIndicator: false,
    contentContainerStyle: [sidePadding, { paddingBottom }],
  } as const;
  const flat = {
    ...common,
    data,
    renderItem: renderItem as (info: { item: Item; index: number }) => ReactElement | null,
    keyExtractor: keyOf,
    columnWrapperStyle: numColumns > 1 ? sidePadding : undefined,
  };
  const sectioned = { renderSectionHeader, stickySectionHeadersEnabled };

  return (
    <SheetScrollable>
      {CustomList ? (
        <CustomList {...flat} {...sectioned} sections={sections} />
      ) : sections?.length ? (
        <SectionGrid
          {...common}
          {...sectioned}
          sections={sections}
          renderItem={renderItem}
          removeDefaultPadding={removeDefaultPadding}
        />
      ) : (
        <FlatList {...flat} />
      )}
    </SheetScrollable>
  );
}
