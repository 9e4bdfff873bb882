/**
 * The navigation objects of screens that are being closed. On Android a sheet is still in front for
 * a moment, while its backdrop fades out.
 */
export const closingScreens = new WeakSet<object>();

export const isInFront = (navigation: { isFocused: () => boolean }): boolean =>
  navigation.isFocused() && !closingScreens.has(navigation);
