// @ts-check

/**
 * The element of that id, of whatever kind it is.
 * @type {(id: string) => any}
 */
export const element = (id) => document.getElementById(id);

/** Tells those who listen to the page. @param {string} text */
export const announce = (text) => element('announcement').replaceChildren(text);

/**
 * The first element of a template, to be filled.
 * @type {(id: string) => any}
 */
export const copyOf = (id) => element(id).content.cloneNode(true).firstElementChild;

/**
 * Keeps one child for each item, so that the focus stays where it is while a list changes.
 * @template Item
 * @param {string} listId
 * @param {Item[]} items
 * @param {(item: Item) => string} keyOf
 * @param {(item: Item, child?: any) => HTMLElement} draw Draws into the child that is there, or a new one
 */
export function fillList(listId, items, keyOf, draw) {
  const list = element(listId);
  const known = new Map(Array.from(list.children, (child) => [child.dataset.key, child]));
  items.forEach((item, index) => {
    const key = keyOf(item);
    const child = draw(item, known.get(key));
    child.dataset.key = key;
    known.delete(key);
    if (list.children[index] !== child) list.insertBefore(child, list.children[index] ?? null);
  });
  for (const child of known.values()) child.remove();
}

/**
 * Does something when an element or a child of it reports an event.
 * @param {string} id
 * @param {string} type
 * @param {(target: any, event: any) => unknown} react
 */
export function on(id, type, react) {
  element(id).addEventListener(type, (/** @type {any} */ event) => {
    // Forms are answered here; nothing leaves the page.
    if (type === 'submit') event.preventDefault();
    void react(event.target, event);
  });
}
