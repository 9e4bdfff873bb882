import { useEffect, useRef } from 'react';
import { followIndex } from '@/lib/followIndex';
import { type ScrollPosition, isAtEnd } from '@/ui';
import { type SubCategoryPosition, subCategoryKey } from '../model/listItems';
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

/** A phone rounds the offset to whole pixels, which may leave it just above the pressed section. */
const ROUNDING = 1;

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
  const keys = useRef(positions.map(subCategoryKey));
  const cache = useRef(cacheAt([], initialIndex));
  const isScrollTouchedRef = useRef(false);

  useEffect(() => {
    const keysNow = positions.map(subCategoryKey);
    const index = followIndex(cache.current.index, keys.current, keysNow);
    keys.current = keysNow;
    sections.current = getSubCategoryListSections(positions);
    cache.current = cacheAt(sections.current, index);
  }, [positions]);

  const onScroll = ({ nativeEvent }: { nativeEvent: ScrollPosition }) => {
    const { index, section, prevScrollYOffset } = cache.current;
    const lastTop = sections.current.at(-1)?.top ?? 0;
    const { y } = nativeEvent.contentOffset;
    if (!isScrollTouchedRef.current || !section) return;
    // The last section may be too short to come to the top.
    const offset = y > 0 && isAtEnd(nativeEvent) ? Math.max(y, lastTop) : y + ROUNDING;
    if (section.top <= offset && offset < section.bottom) return;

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
