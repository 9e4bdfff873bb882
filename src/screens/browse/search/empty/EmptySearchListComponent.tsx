import { selectSearchEditorialGroupsData } from '@/catalog/editorials/editorialsSelectors';
import { useText } from '@/i18n/useText';
import { useOpenCategoryGrid } from '@/navigation/useOpenCategoryGrid';
import { useAppSelector } from '@/state/access';
import { EmptyProductsPlaceholder } from '@/ui';
import { NoSearchResults, type NoSearchResultsProps } from './NoSearchResults';
import { SearchWidgetList } from './SearchWidgetList';

export interface EmptySearchListComponentProps extends NoSearchResultsProps {
  showNoResultSuggestions: boolean;
  expandSwimlaneLabel: string;
  disableWidgetsRecordInteractionOnMount: boolean;
}

/** What stands in place of an empty grid: an apology, the editorial rows, or an invitation. */
export function EmptySearchListComponent({
  showNoResultSuggestions,
  expandSwimlaneLabel,
  disableWidgetsRecordInteractionOnMount,
  ...noResults
}: EmptySearchListComponentProps) {
  const editorials = useAppSelector(selectSearchEditorialGroupsData);
  if (showNoResultSuggestions) return <NoSearchResults {...noResults} />;
  if (editorials.containers.length === 0) return <SearchInactive />;
  return (
    <SearchWidgetList
      data={editorials}
      expandSwimlaneLabel={expandSwimlaneLabel}
      disableWidgetsRecordInteractionOnMount={disableWidgetsRecordInteractionOnMount}
      onProductPress={noResults.onProductCardPress}
    />
  );
}

function SearchInactive() {
  const t = useText();
  const openCategoryGrid = useOpenCategoryGrid();
  return (
    <EmptyProductsPlaceholder
      title={t('Search our catalogue!')}
      buttonLabel={t('Discover products')}
      onPress={openCategoryGrid}
    />
  );
}
