/** The height of a row of cards on the phone of `e2e/phones`. */
export const ROW_HEIGHT = 269.36;
