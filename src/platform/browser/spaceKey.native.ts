/** A phone's own focus handling already presses whatever has the focus. */
export const pressedBySpaceKey = {};
