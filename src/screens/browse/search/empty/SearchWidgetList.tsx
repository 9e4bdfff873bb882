import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { SPONSORED_LANES_PER_TYPE } from '@/catalog/sponsored/hasSponsoredProducts';
import { useIsJustOpened } from '@/navigation/useIsJustOpened';
import { WidgetsList, type WidgetsListHandle, type WidgetsListProps } from '@/screens/widgets';

interface SearchWidgetListProps extends Pick<WidgetsListProps, 'data' | 'onProductPress'> {
  expandSwimlaneLabel: string;
  disableWidgetsRecordInteractionOnMount: boolean;
}

/** The editorial rows of the search tab. */
export function SearchWidgetList({
  expandSwimlaneLabel,
  disableWidgetsRecordInteractionOnMount,
  ...feed
}: SearchWidgetListProps) {
  const list = useRef<WidgetsListHandle>(null);
  // The tab is created at start-up: its ads are not requested before it has been opened.
  const isFocused = useIsFocused();
  const [hasBeenFocused, setHasBeenFocused] = useState(isFocused);
  if (isFocused && !hasBeenFocused) setHasBeenFocused(true);
  const isJustOpened = useIsJustOpened(hasBeenFocused);

  useEffect(() => {
    if (!disableWidgetsRecordInteractionOnMount) list.current?.recordInteraction();
  }, [disableWidgetsRecordInteractionOnMount]);

  return (
    <WidgetsList
      {...feed}
      ref={list}
      expandText={expandSwimlaneLabel}
      isCovered={isJustOpened}
      topSortEnabled={hasBeenFocused}
      topSortSwimlaneLimit={SPONSORED_LANES_PER_TYPE}
    />
  );
}
