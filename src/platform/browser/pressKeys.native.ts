/** On a phone, the keys of a keyboard already press the focused control. */
export const pressedByKey = (_role: string) => ({});
