import type { StaticProductFieldsFragment } from '../../operations.generated';

type SizeContent = Partial<
  Pick<
    StaticProductFieldsFragment,
    'ui_content_1' | 'ui_content_1_uom' | 'ui_content_2' | 'ui_content_2_uom'
  >
>;

/** The size as customers read it, such as "5 und | 400 g". */
export function formatSize(content?: SizeContent | null): string {
  const first = content?.ui_content_1
    ? `${content.ui_content_1} ${content.ui_content_1_uom ?? ''}`
    : '';
  if (!content?.ui_content_2) return first;
  const second = `${content.ui_content_2} ${content.ui_content_2_uom ?? ''}`;
  return first ? `${first} | ${second}` : second;
}
