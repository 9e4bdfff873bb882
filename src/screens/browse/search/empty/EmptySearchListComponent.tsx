import { selectSearchEditorialGroupsData } from '@/catalog/editorials/editorialsSelectors';
import { useText } from '@/i18n/useText';
import type { WidgetPressHandler } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { EmptyProductsPlaceholder } from '@/ui';
import type { SearchActions } from '../useSearchActions';
import { NoSearchResults, type NoSearchResultsProps } from './NoSearchResults';
import { SearchWidgetList } from './SearchWidgetList';

export interface EmptySearchListComponentProps
  extends NoSearchResultsProps, Pick<SearchActions, 'onExplorePress' | 'onExpandCampaignSwimlane'> {
  showNoResultSuggestions: boolean;
  expandSwimlaneLabel: string;
  disableWidgetsRecordInteractionOnMount: boolean;
  onWidgetPress: WidgetPressHandler;
}

/** What stands in place of an empty grid: an apology, the editorial rows, or an invitation. */
export function EmptySearchListComponent({
  showNoResultSuggestions,
  expandSwimlaneLabel,
  disableWidgetsRecordInteractionOnMount,
  onWidgetPress,
  onExplorePress,
  onExpandCampaignSwimlane,
  ...noResults
}: EmptySearchListComponentProps) {
  const editorials = useAppSelector(selectSearchEditorialGroupsData);
  if (showNoResultSuggestions) return <NoSearchResults {...noResults} />;
  if (editorials.containers.length === 0) return <SearchInactive onPress={onExplorePress} />;
  return (
    <SearchWidgetList
      data={editorials}
      expandSwimlaneLabel={expandSwimlaneLabel}
      disableWidgetsRecordInteractionOnMount={disableWidgetsRecordInteractionOnMount}
      onWidgetPress={onWidgetPress}
      onProductPress={noResults.onProductCardPress}
      onExpandCampaignSwimlane={onExpandCampaignSwimlane}
    />
  );
}

function SearchInactive({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <EmptyProductsPlaceholder
      title={t('Search our catalogue!')}
      buttonLabel={t('Discover products')}
      onPress={onPress}
    />
  );
}
