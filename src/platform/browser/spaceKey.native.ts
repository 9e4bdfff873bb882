/** On a phone, the space key already presses the focused control. */
export const pressedBySpaceKey = (_role: string) => ({});
