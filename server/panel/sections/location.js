// @ts-check
import { onState } from '../controlApi.js';
import { choose, on } from '../dom.js';
import { returnToApp } from '../phone.js';

// The played phone reads these two entries: see `src/platform/device/location.ts`.
const POSITION_KEY = 'phone.position';
/**
 * Both entries hold JSON, so a permission is stored with its quotes.
 */
const PERMISSION_KEY = 'phone.permission.location';

/** By the name of an example address. @type {Map<string, object | null>} */
const positions = new Map([['none', null]]);

function show() {
  const stored = localStorage.getItem(POSITION_KEY);
  // Compares JSON texts, so a position must list latitude before longitude, as the stored one
  // does. With nothing stored no entry matches and São Paulo is chosen, whereas a stored "none" is
  // the text `null`, which does match.
  const [name] = [...positions].find(([, position]) => JSON.stringify(position) === stored) ?? [];
  choose('position', name ?? 'São Paulo');
  choose('location-permission', JSON.parse(localStorage.getItem(PERMISSION_KEY) ?? '"denied"'));
}

onState(({ addresses }) => {
  for (const { name, address } of addresses) {
    positions.set(name, { latitude: address.lat, longitude: address.lng });
  }
  show();
});
// Fires for changes made by other documents of this origin, such as the app's frame, not for the
// panel's own.
window.addEventListener('storage', show);

on('position', 'change', ({ value }) => {
  localStorage.setItem(POSITION_KEY, JSON.stringify(positions.get(value)));
  returnToApp();
});
on('location-permission', 'change', ({ value }) => {
  localStorage.setItem(PERMISSION_KEY, JSON.stringify(value));
  returnToApp();
});
