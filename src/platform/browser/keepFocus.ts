/** Props for a control next to a text field: in a browser, pressing it would blur the field first. */
export const keepsInputFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };
