// @ts-check

/**
 * The element of that id, of whatever kind it is.
 * @type {(id: string) => any}
 */
export const element = (id) => document.getElementById(id);

/** Announces a text to screen readers. @param {string} text */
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
 * @param {(item: Item, child?: any) => HTMLElement} draw Updates the existing child, or creates one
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
 * Listens for an event on an element or its children.
 * @param {string} id
 * @param {string} type
 * @param {(target: any, event: any) => unknown} react
 */
export function on(id, type, react) {
  element(id).addEventListener(type, (/** @type {any} */ event) => {
    // Prevents the page load that a form submit would cause.
    if (type === 'submit') event.preventDefault();
    void react(event.target, event);
  });
}

/** Checks the radio button of a fieldset that has `value`. @param {string} id @param {unknown} value */
export function choose(id, value) {
  for (const input of element(id).elements) input.checked = input.value === value;
}

/** Sets a field's value, unless it is being edited. @param {HTMLInputElement} field @param {string} value */
export function showValue(field, value) {
  if (document.activeElement !== field) field.value = value;
}
