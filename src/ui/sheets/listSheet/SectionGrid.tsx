import { chunk } from 'es-toolkit/array/chunk';
import { Fragment, type ReactNode } from 'react';
import {
  type ScrollViewProps,
  SectionList,
  StyleSheet,
  View,
  type ListViewToken,
} from 'react-native';
import { useStableCallback } from '@/lib/useStableCallback';
import { WINDOW_WIDTH } from '@/platform/constants';
import { SectionHeader } from '../../rows/SectionHeader';
import { Styles } from '../../theme/styles';
import { vp } from '../../theme/vp';

export const SIDE_PADDING = vp(8);

export interface SheetSection<Item> {
  id?: string;
  title: string;
  data: readonly Item[];
}

export interface SectionGridProps<Item> {
  sections: readonly SheetSection<Item>[];
  /** With `sections`, `index` counts within the item's section. */
  renderItem: (info: { item: Item; index: number }) => ReactNode;
  renderSectionHeader?: (info: { section: SheetSection<Item> }) => ReactNode;
  stickySectionHeadersEnabled?: boolean;
  numColumns: number;
  removeDefaultPadding: boolean;
  onViewableItemsChanged?: (info: {
    viewableItems: ListViewToken[];
    changed: ListViewToken[];
  }) => void;
}

type Row<Item> = { item: Item; index: number }[];

export const keyOf = (item: unknown, index: number) =>
  `${(item as { id?: string } | null)?.id}_${index}`;

/** Each section as a grid. The list holds rows, so that a long section is virtualised too. */
export function SectionGrid<Item>({
  sections,
  renderItem,
  renderSectionHeader = renderTitle,
  numColumns,
  removeDefaultPadding,
  onViewableItemsChanged,
  initialNumToRender,
  contentContainerStyle,
  ...list
}: SectionGridProps<Item> &
  Pick<ScrollViewProps, 'contentContainerStyle'> & { initialNumToRender: number }) {
  const isGrid = numColumns > 1;
  const sectionsOfRows = sections.map((section) => ({
    section,
    data: chunk(
      section.data.map((item, index) => ({ item, index })),
      numColumns,
    ),
  }));
  const reportItems = useStableCallback<
    Parameters<NonNullable<typeof onViewableItemsChanged>>,
    void
  >(({ viewableItems, changed }) =>
    onViewableItemsChanged?.({
      viewableItems: viewableItems.flatMap(tokensOfRow),
      changed: changed.flatMap(tokensOfRow),
    }),
  );
  const inset = [isGrid && styles.gridWidth, !removeDefaultPadding && styles.sidePadding];

  return (
    <SectionList
      {...list}
      sections={sectionsOfRows}
      // The list counts each section's header and footer as rows too.
      initialNumToRender={initialNumToRender + 2 * Math.min(sections.length, initialNumToRender)}
      keyExtractor={(row, index) => keyOf(row[0]?.item, index)}
      renderSectionHeader={({ section: { section } }) => (
        <View style={[isGrid && styles.gridWidth, renderSectionHeader === renderTitle && inset]}>
          {renderSectionHeader({ section })}
        </View>
      )}
      renderItem={({ item: row }) => (
        <View style={[isGrid && Styles.row, inset]}>
          {row.map((cell) => (
            <Fragment key={keyOf(cell.item, cell.index)}>{renderItem(cell)}</Fragment>
          ))}
        </View>
      )}
      onViewableItemsChanged={reportItems}
      contentContainerStyle={[contentContainerStyle, isGrid && styles.grid]}
    />
  );
}

function renderTitle({ section: { id, title } }: { section: SheetSection<unknown> }) {
  return <SectionHeader title={title} id={id ?? title} />;
}

/** A row's token as one token for each of its items; section headers have no index. */
function tokensOfRow(token: ListViewToken): ListViewToken[] {
  if (token.index == null) return [];
  return (token.item as Row<unknown>).map(({ item, index }) => ({
    item,
    index,
    key: keyOf(item, index),
    isViewable: token.isViewable,
  }));
}

const styles = StyleSheet.create({
  grid: { alignItems: 'center', width: WINDOW_WIDTH, paddingHorizontal: SIDE_PADDING },
  gridWidth: { width: WINDOW_WIDTH - 2 * SIDE_PADDING },
  sidePadding: { paddingHorizontal: SIDE_PADDING },
});
