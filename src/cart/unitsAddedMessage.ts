/** `count` is the number of units in the cart, gifts included. */
export const unitsAddedMessage = {
  defaultMessage: 'You have {count, plural, one {# item} other {# items}} added',
};
