// @ts-check
import { makeCopyButton } from '../clipboard.js';
import { onState } from '../controlApi.js';
import { fillList } from '../dom.js';

/** @param {{ code: string, label: string }} list */
const renderList = ({ code, label }, button = document.createElement('button')) =>
  makeCopyButton(button, code, `${code} · ${label}`);

// Keyed by the code that the button copies: a new code gets a new button, while a known one keeps
// its button and label.
onState(({ shoppingLists }) =>
  fillList('shopping-lists', shoppingLists, ({ code }) => code, renderList),
);
