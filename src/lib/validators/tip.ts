/** Also true for the start of an amount, such as "5." or ",", since it checks each keystroke. */
export const isValidTipAmount = (text: string): boolean =>
  /^(?!\.)\d{0,10}[,.]?\d{0,2}$/.test(text);
