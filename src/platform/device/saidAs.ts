/** Props that have screen readers say `text` in place of what an element shows. */
export const saidAs = (text: string): object => ({ role: 'img', 'aria-label': text });
