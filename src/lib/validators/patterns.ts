/** A phone number, with or without its "+". */
export const validateNumberRgx = /^[0-9+]{5,15}$/;

export const nonNumeric = /[^0-9]/g;

/** The characters that a country search accepts. */
export const validateStringCharacters = /^[A-Za-z0-9'‘’._\s-]*$/;

/** The digits of a text. */
export const sanitizeValue = (text: string): string => text.replace(nonNumeric, '');
