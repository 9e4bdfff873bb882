/** On a phone, pressing a control leaves the focus in the text field. */
export const keepsInputFocus: object = {};
