// Title templates tell the kinds of bundles apart: they are stored and compared, never shown.
export const BUNDLE_TITLE_TEMPLATE_1 = 'Buy [#] [Name of Product] and Get [X%] Off';
export const BUNDLE_TITLE_TEMPLATE_2 = 'Buy [#] [Name of Product] and Get [Name of Product]';
export const BUNDLE_TITLE_TEMPLATE_3 = 'Buy [All] and Get [X%] Off';
export const BUNDLE_TITLE_TEMPLATE_4 = 'Buy [All] and Get [Name of Product]';
export const BUNDLE_TITLE_TEMPLATE_6 = 'Buy more and save';

const templates = new Map([
  ['1', BUNDLE_TITLE_TEMPLATE_1],
  ['2', BUNDLE_TITLE_TEMPLATE_2],
  ['3', BUNDLE_TITLE_TEMPLATE_3],
  ['4', BUNDLE_TITLE_TEMPLATE_4],
  ['6', BUNDLE_TITLE_TEMPLATE_6],
]);

/** The template of a bundle rule: '' without a rule, nothing for a rule that has none. */
export function getBundleTileFromId(ruleId?: number | string | null): string | undefined {
  return ruleId ? templates.get(String(ruleId)) : '';
}
