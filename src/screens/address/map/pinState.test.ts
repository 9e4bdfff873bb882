/*
 * Replays lists of events through `reducePin` and checks the pin that comes out, without rendering
 * a map or sending a lookup. Event builders and partial expected states come first, then a table
 * of cases made from them. After that, a walk over the reachable states checks that the address
 * that can be confirmed is the one in the field, and a last test checks that a repeated lookup is
 * a new object. The reducer keeps nothing between calls, so lists such as `ready` can be shared
 * and extended by many cases.
 */
import { expect, test } from 'vitest';
import { DEFAULT_REGION } from '../defaultRegion';
import {
  type MapParams,
  type PinEvent,
  type PinState,
  canConfirm,
  fieldTextOf,
  isWaitingForPosition,
  reducePin,
  startPin,
} from './pinState';

/**
 * The two points are a full degree apart, far beyond the 0.00001 degrees within which the reducer
 * treats the map as still at its origin. Going from one to the other therefore counts as a move.
 */
const HERE = { latitude: 1, longitude: 1 };
const THERE = { latitude: 2, longitude: 2 };

/**
 * The cast is enough because the reducer reads nothing of a hub but its `id`.
 */
const served = { id: 'hub' } as PinState['hub'];
/**
 * Map points use `latitude` and `longitude`, while found addresses use `lat` and `lng`; this
 * converts the one into the other.
 */
const addressAt = ({ latitude: lat, longitude: lng }: typeof HERE, formattedAddress: string) => ({
  formattedAddress,
  lat,
  lng,
});

const focused = (params: MapParams): PinEvent => ({ type: 'focused', params });
const settledAt = (center: typeof HERE): PinEvent => ({
  type: 'cameraSettled',
  camera: { center, zoom: 19 },
});
/**
 * The default applies only to undefined, so `hubFound(null)` does report that no hub serves the
 * pin. The reducer doesn't read `point`, which is why `HERE` will do even after the pin has moved
 * to `THERE`.
 */
const hubFound = (hub = served): PinEvent => ({ type: 'hubFound', point: HERE, hub });
const found = (point: typeof HERE, text: string): PinEvent => ({
  type: 'addressFound',
  address: addressAt(point, text),
});
/**
 * Lies at `THERE`, away from where `ready` leaves the pin, so that a case can tell whether the
 * found place has moved the map.
 */
const placeFound: PinEvent = {
  type: 'placeFound',
  placeId: 'place',
  address: addressAt(THERE, 'Picked'),
};
const picked: PinEvent = { type: 'suggestionPicked', placeId: 'place', text: 'Typed' };
const failed: PinEvent = { type: 'lookupFailed' };
const retried: PinEvent = { type: 'retried' };
const touched: PinEvent = { type: 'mapTouched' };
const typed: PinEvent = { type: 'textEdited', text: 'Typed' };
/**
 * An empty text is still a text being typed, unlike an undefined one: the address can't be
 * confirmed until the field is left or the map is touched.
 */
const cleared: PinEvent = { type: 'textEdited', text: '' };
const left: PinEvent = { type: 'fieldLeft' };
/**
 * Differs from `failed` in the button that it leaves behind: 'rejected' here, 'failed' there.
 */
const nothingFound: PinEvent = { type: 'nothingFound' };
/**
 * Without an `accuracy` the position counts as exact. With `{ accuracy: 2000 }` it is above the
 * limit of 200 metres and is ignored.
 */
const located = (position: object): PinEvent => ({
  type: 'phoneLocated',
  position: { ...HERE, ...position },
});

/**
 * The reducer compares params by reference, so these have to be shared constants. Focusing with
 * the same object again means a return to the map and resumes the pin, whereas an equal but new
 * object would be applied afresh.
 */
const NEW = {};
const EDITED = { location: HERE, address: { formattedAddress: 'Given' } };
const LOCATE = { focusOnMyLocation: true };
const SEARCHED = { address: { formattedAddress: 'Typed' }, autoCompletePlaceId: 'place' };
/** An address that was looked up at `HERE`. */
const ready = [focused(NEW), settledAt(HERE), hubFound(), found(HERE, 'Looked up')];
/**
 * Ends without an address lookup, because a hub of null stops the chain and disables the button.
 */
const outside = [focused(NEW), settledAt(HERE), hubFound(null)];

const address = (formattedAddress: string) => ({ googleAddress: { formattedAddress } });
/**
 * Includes the button because a hub lookup sets it to 'loading' in the same step. An address
 * lookup leaves the button as it was, so `addressLookupAt` says nothing about it: it is 'loading'
 * after a hub lookup, but 'enabled' when a ready pin gets its emptied field back.
 */
const hubAt = (point: typeof HERE) => ({ lookup: { find: 'hub', point }, button: 'loading' });
const addressLookupAt = (point: typeof HERE) => ({ lookup: { find: 'address', point } });
const idle = { lookup: undefined };
const enabled = { ...idle, button: 'enabled' };
const disabled = { ...idle, button: 'disabled' };
const textLookup = { lookup: { find: 'text', text: 'Typed' }, button: 'loading' };

/**
 * Adds what the screen derives from the pin, so that a case can check it next to the state.
 * `lookup` is repeated because `toMatchObject` wants an expected key to exist even when its value
 * is undefined, and a pin that has never looked anything up lacks that key.
 */
const view = (pin: PinState) => ({
  ...pin,
  lookup: pin.lookup,
  text: fieldTextOf(pin),
  isConfirmable: canConfirm(pin),
  isWaiting: isWaitingForPosition(pin),
});

// Each row holds a title, the events and the part of the result that matters; properties that are
// not listed are not checked. Many titles continue the one above, so the order of rows matters to
// a reader, though each row starts from a new pin. For example, after `ready`, `typed`, `left` and
// `nothingFound`, the failed lookup is a text search. A touch then finds the region still at
// `HERE`, asks for its hub again, and the field goes back to 'Looked up'.
test.each<[string, PinEvent[], object]>([
  ['a settled pin asks for its hub', [focused(NEW), settledAt(HERE)], hubAt(HERE)],
  ['then for its address', ready.slice(0, 3), { ...addressLookupAt(HERE), button: 'loading' }],
  ['which can be confirmed', ready, { ...enabled, ...address('Looked up') }],
  ['a pin that settles where it was asks nothing', [...ready, settledAt(HERE)], enabled],
  ['a moved pin asks again', [...ready, touched, settledAt(THERE)], hubAt(THERE)],
  [
    'outside every area there is no address text',
    outside,
    { ...disabled, isOutsideArea: true, text: undefined },
  ],
  ['an emptied field says so again', [...outside, cleared, touched], { text: undefined }],
  [
    'back inside the area, the address returns',
    [...outside, settledAt(THERE), hubFound(), found(THERE, 'Inside')],
    { ...enabled, isOutsideArea: false, text: 'Inside' },
  ],

  [
    'an edited address is shown at once',
    [focused(EDITED)],
    { ...hubAt(HERE), ...address('Given') },
  ],
  ['and stays', [focused(EDITED), hubFound()], { ...enabled, ...address('Given') }],
  [
    'also when its hub lookup fails',
    [focused(EDITED), failed],
    { ...enabled, hub: undefined, ...address('Given') },
  ],
  [
    'but a touch during the lookup makes it follow the pin',
    [focused(EDITED), touched, hubFound()],
    addressLookupAt(HERE),
  ],

  [
    'a searched place is not replaced by where the map starts',
    [focused(SEARCHED), settledAt(HERE)],
    { lookup: { find: 'place', placeId: 'place', text: 'Typed' } },
  ],
  [
    'and moves the map',
    [focused(SEARCHED), settledAt(HERE), placeFound],
    { ...hubAt(THERE), camera: { center: THERE }, text: 'Picked' },
  ],
  [
    'nor when it cannot be found',
    [focused(SEARCHED), failed, settledAt(HERE)],
    { ...idle, button: 'failed', text: 'Typed' },
  ],
  [
    'unless the map is touched',
    [focused(SEARCHED), settledAt(HERE), failed, touched, settledAt(HERE)],
    hubAt(HERE),
  ],
  [
    'which also brings back the address before',
    [...ready, picked, failed, touched],
    { ...hubAt(HERE), text: 'Looked up' },
  ],
  [
    'a drag after a pick wins',
    [...ready, picked, touched, settledAt(THERE)],
    { ...hubAt(THERE), lastPlaceId: '' },
  ],
  [
    'the last picked place is not asked for again',
    [...ready, picked, placeFound, hubFound(), picked],
    { ...enabled, text: 'Picked' },
  ],
  [
    'outside, the field keeps saying so until the place is found',
    [...outside, cleared, picked],
    { text: undefined, button: 'loading' },
  ],

  [
    'a failed lookup leaves nothing to confirm',
    [...ready, settledAt(THERE), failed],
    { ...idle, button: 'failed' },
  ],
  ['and can be sent again', [...ready, settledAt(THERE), failed, retried], hubAt(THERE)],
  [
    'also that of a picked place',
    [...ready, picked, failed, retried, settledAt(HERE)],
    { lookup: { find: 'place', placeId: 'place', text: 'Typed' }, button: 'loading' },
  ],

  ['a text being typed cannot be confirmed', [...ready, typed], { isConfirmable: false }],
  ['once the field is left it is looked up', [...ready, typed, left], textLookup],
  [
    'and the address that was found can be confirmed',
    [...ready, typed, left, placeFound, hubFound()],
    { ...address('Picked'), text: 'Picked', isConfirmable: true },
  ],
  [
    'a text that finds nothing stays, with an error',
    [...ready, typed, left, nothingFound],
    { ...idle, button: 'rejected', text: 'Typed' },
  ],
  [
    'until the map is touched',
    [...ready, typed, left, nothingFound, touched],
    { ...hubAt(HERE), text: 'Looked up' },
  ],
  [
    'a text whose search fails stays too, and can be looked up again',
    [...ready, typed, left, failed, retried],
    { ...textLookup, text: 'Typed' },
  ],
  [
    'a touch on the map drops what was typed',
    [...ready, typed, touched, left],
    { ...enabled, text: 'Looked up', isConfirmable: true },
  ],
  ['but not a search under way', [...ready, typed, left, touched], textLookup],
  [
    'which a moved pin does',
    [...ready, typed, left, touched, settledAt(THERE)],
    { ...hubAt(THERE), text: 'Looked up' },
  ],
  [
    'a text that was put back is not looked up',
    [...ready, typed, { type: 'textEdited', text: 'Looked up ' }, left],
    { ...enabled, isConfirmable: true },
  ],
  [
    'a late address of the pin leaves the typed text alone',
    [...ready.slice(0, 3), typed, found(HERE, 'Late')],
    { ...address('Late'), text: 'Typed', isConfirmable: false },
  ],
  [
    'so does a late place that was searched before',
    [...ready, picked, typed, placeFound, hubFound()],
    { ...address('Picked'), text: 'Typed', isConfirmable: false },
  ],
  [
    'also outside every area',
    [...ready.slice(0, 2), typed, hubFound(null)],
    { isOutsideArea: true, text: 'Typed' },
  ],
  ...[touched, left].map((event): [string, PinEvent[], object] => [
    `an emptied field gets the address back, which is looked up again: ${event.type}`,
    [...ready, cleared, event],
    { ...addressLookupAt(HERE), text: 'Looked up' },
  ]),

  [
    'without a position nothing is looked up where the map starts',
    [focused(LOCATE), settledAt(DEFAULT_REGION)],
    { ...disabled, text: '', isWaiting: true },
  ],
  [
    'nor after a tap and a zoom there',
    [focused(LOCATE), touched, { type: 'zoomed', zoom: 21 }, settledAt(DEFAULT_REGION)],
    disabled,
  ],
  ['the position moves the pin', [focused(LOCATE), located({})], { ...hubAt(HERE), text: '' }],
  ['unless it is a rough one', [focused(LOCATE), located({ accuracy: 2000 })], disabled],
  [
    'or the customer has moved the pin already',
    [focused(LOCATE), settledAt(THERE), located({})],
    { ...hubAt(THERE), isWaiting: false },
  ],
  ['or types an address', [focused(LOCATE), typed, located({})], { ...idle, text: 'Typed' }],
  [
    'a known address without a position is searched for',
    [focused({ address: { formattedAddress: 'Typed' } })],
    textLookup,
  ],

  [
    'back from the details, the confirmed address stays',
    [...ready, { type: 'confirmed' }, { type: 'blurred' }, focused(NEW)],
    { ...enabled, ...address('Looked up'), camera: { center: HERE } },
  ],
  [
    'until the map is touched',
    [...ready, { type: 'blurred' }, focused(NEW), touched],
    addressLookupAt(HERE),
  ],
  ['a lookup that was covered is sent again', [focused(EDITED), focused(EDITED)], hubAt(HERE)],
  [
    'other params move the pin to their address',
    [...ready, focused({ ...EDITED, location: THERE })],
    { ...hubAt(THERE), ...address('Given') },
  ],
  [
    'a failed confirmation does not enable a pin that has moved on',
    [...ready, { type: 'confirmed' }, settledAt(THERE), { type: 'confirmationFailed' }],
    hubAt(THERE),
  ],
  [
    'the zoom stays around the pin',
    [...ready, { type: 'zoomed', zoom: 21 }],
    {
      camera: { center: HERE, zoom: 21 },
    },
  ],
])('%s', (_case, events, expected) => {
  // Every row begins with a pin that was started without a location, so its origin is
  // `DEFAULT_REGION`, also where the first event brings other params.
  expect(view(events.reduce(reducePin, startPin(NEW)))).toMatchObject(expected);
});

test.each([
  ['the given location', EDITED, HERE],
  ['else the delivery address', LOCATE, THERE],
])('the map starts at %s', (_case, params, expected) => {
  // `toBe` checks identity, which holds because the chosen point is passed on uncopied. `LOCATE`
  // has no location, so the second argument is used.
  expect(startPin(params, THERE).camera.center).toBe(expected);
});

/**
 * Guards the answers in the list below: one can arrive only while its kind of lookup is pending.
 * Without this the walk would reach states that need an answer to a question nobody asked.
 */
const isAskedFor = (find: string) => (pin: PinState) => pin.lookup?.find === find;

/** What can happen, and when. */
const anyEvents: [PinEvent, isPossible?: (pin: PinState) => boolean][] = [
  [touched],
  [settledAt(HERE)],
  [settledAt(THERE)],
  [located({})],
  [typed],
  [cleared],
  [left],
  [picked],
  [focused(NEW)],
  [{ type: 'confirmed' }, canConfirm],
  [{ type: 'rejected' }, canConfirm],
  [{ type: 'confirmationFailed' }, ({ googleAddress }) => Boolean(googleAddress)],
  [retried, ({ button }) => button === 'failed'],
  [failed, ({ lookup }) => Boolean(lookup)],
  [hubFound(), isAskedFor('hub')],
  [hubFound(null), isAskedFor('hub')],
  [found(HERE, 'Looked up'), isAskedFor('address')],
  [placeFound, isAskedFor('place')],
  [placeFound, isAskedFor('text')],
  [nothingFound, isAskedFor('text')],
];

// Applies each possible event to each state reached so far, until no new state turns up. This
// covers orders of events that the table doesn't list.
test('whatever happens, the address that can be confirmed is the one in the field', () => {
  const start = reducePin(startPin(NEW), focused(NEW));
  // Keyed by the serialized state. The start has an empty key, so it may be entered once more
  // under its real one, which costs a second visit and nothing else.
  const reached = new Map([['', { pin: start, path: '' }]]);
  const isWrong = (pin: PinState) =>
    canConfirm(pin) && fieldTextOf(pin) !== pin.googleAddress?.formattedAddress;
  // The loop also visits what it adds.
  for (const { pin, path } of reached.values()) {
    for (const [event, isPossible] of anyEvents) {
      // Events without a guard can happen at any time and are tried in every state.
      if (isPossible && !isPossible(pin)) continue;
      const next = reducePin(pin, event);
      // States that differ only in where the map view is count as one, since none of the events
      // tried here reads `camera` or `settled`. `JSON.stringify` also drops undefined properties,
      // so a missing `lookup` and an undefined one give the same key.
      const key = JSON.stringify({ ...next, camera: undefined, settled: undefined });
      // A `Map` is iterated in insertion order, so the walk goes breadth first and the path kept
      // for a state is among the shortest.
      if (!reached.has(key)) reached.set(key, { pin: next, path: `${path} ${event.type}` });
    }
  }
  // Comparing the path rather than a boolean makes a failure print the events that led to the
  // wrong state.
  expect([...reached.values()].find(({ pin }) => isWrong(pin))?.path).toBeUndefined();
});

// Needs its own test because the table compares contents, and a copied lookup equals the old one
// there. A lookup is sent when the object is new, so identity is what counts.
test('a lookup that was covered is a new one, so that it is sent', () => {
  const before = reducePin(startPin(EDITED), focused(EDITED));
  expect(reducePin(before, focused(EDITED)).lookup).not.toBe(before.lookup);
});
