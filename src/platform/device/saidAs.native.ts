/** Props that have screen readers say `text` in place of what an element shows. */
export const saidAs = (text: string): object => ({
  accessible: true,
  accessibilityLabel: text,
  // Otherwise the texts inside could move into its parent, which would say them too.
  collapsable: false,
});
