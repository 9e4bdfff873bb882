import { useEffect, useRef } from 'react';
import type { NativeScrollEvent } from 'react-native';
import type { SubCategoryPosition } from '../model/listItems';
import {
  type SubCategoryListSection,
  findActiveSubCategoryListSection,
  getSubCategoryListSections,
} from '../model/sections';

interface SectionCache {
  index: number;
  section?: SubCategoryListSection;
  /** Lies inside `section`, so an offset outside it tells on which side to search. */
  prevScrollYOffset: number;
}

const cacheAt = (sections: SubCategoryListSection[], index: number): SectionCache => ({
  index,
  section: sections[index],
  prevScrollYOffset: sections[index]?.top ?? 0,
});

/** Reports the sub-category at the top of the list while the customer scrolls by hand. */
export function useSubCategoryIndexChange(
  initialIndex: number,
  positions: readonly SubCategoryPosition[],
  onChangeSubCategoryIndex: (index: number) => void,
) {
  const sections = useRef<SubCategoryListSection[]>([]);
  const cache = useRef(cacheAt([], initialIndex));
  const isScrollTouchedRef = useRef(false);

  useEffect(() => {
    const next = getSubCategoryListSections(positions);
    sections.current = next;
    cache.current = cacheAt(next, Math.max(0, Math.min(cache.current.index, next.length - 1)));
  }, [positions]);

  const onScroll = ({ nativeEvent }: { nativeEvent: Pick<NativeScrollEvent, 'contentOffset'> }) => {
    const { index, section, prevScrollYOffset } = cache.current;
    const offset = Math.trunc(nativeEvent.contentOffset.y);
    if (!isScrollTouchedRef.current || !section) return;
    if (section.top <= offset && offset <= section.bottom) return;

    const direction = offset >= prevScrollYOffset ? 1 : -1;
    const found = findActiveSubCategoryListSection(sections.current, direction, index, offset);
    cache.current = { ...found, prevScrollYOffset: offset };
    if (found.index !== index) onChangeSubCategoryIndex(found.index);
  };

  return {
    onScroll,
    isScrollTouchedRef,
    onTouchStart: () => {
      isScrollTouchedRef.current = true;
    },
    /**
     * Ignores scroll events until the next touch. The cache moves along: otherwise a scroll back
     * into the section that was left would not count as a change.
     */
    onProgrammaticScroll: (index: number) => {
      isScrollTouchedRef.current = false;
      if (sections.current[index]) cache.current = cacheAt(sections.current, index);
    },
  };
}
