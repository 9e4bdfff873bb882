import { WINDOW_HEIGHT } from '@/ui/theme';
import type { SubCategoryPosition } from './listItems';

/** A category's first tab takes over while its first row is still this far below the top. */
const CATEGORY_LEAD_IN = WINDOW_HEIGHT / 2 - 97;

/** The scroll offsets at which a sub-category's tab is selected, from `top` up to, but without, `bottom`. */
export interface SubCategoryListSection {
  index: number;
  top: number;
  bottom: number;
  firstSubcategoryInCategory: boolean;
}

export const getSubCategoryListSections = (positions: readonly SubCategoryPosition[]) =>
  alignSubcategoryListSections(
    positions.map(({ yOffset, firstSubcategoryInCategory }, index) => ({
      index,
      top: yOffset,
      bottom: positions[index + 1]?.yOffset ?? Number.MAX_SAFE_INTEGER,
      firstSubcategoryInCategory,
    })),
  );

/**
 * Applies `CATEGORY_LEAD_IN` in place, to all sections but the first and the last. A short section
 * above keeps half of its height, or no scroll would ever select its tab.
 */
export function alignSubcategoryListSections(sections: SubCategoryListSection[]) {
  for (const [index, section] of sections.slice(0, -1).entries()) {
    const above = sections[index - 1];
    if (!above || !section.firstSubcategoryInCategory) continue;
    section.top -= Math.min(CATEGORY_LEAD_IN, (above.bottom - above.top) / 2);
    above.bottom = section.top;
  }
  return sections;
}

/** The section at an offset, searched from `startIndex` on. `sections` must not be empty. */
export function findActiveSubCategoryListSection(
  sections: readonly SubCategoryListSection[],
  direction: 1 | -1,
  startIndex: number | undefined,
  offset: number,
) {
  const at = (index: number) => ({ index, section: sections[index] as SubCategoryListSection });
  const last = sections.length - 1;
  if (offset <= at(0).section.top) return at(0);
  if (offset >= at(last).section.top) return at(last);

  for (let index = startIndex ?? 0; index >= 0 && index <= last; index += direction) {
    const { top, bottom } = at(index).section;
    if (top <= offset && offset < bottom) return at(index);
  }
  return at(0);
}
