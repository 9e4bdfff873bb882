/** Props that name a link by the elements with these ids, and so not by the buttons inside it. */
export const namedBy = (...ids: string[]): object => ({ 'aria-labelledby': ids.join(' ') });
