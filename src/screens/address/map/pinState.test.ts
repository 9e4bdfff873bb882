import { expect, test } from 'vitest';
import { type MapParams, type PinEvent, type PinState, reducePin, startPin } from './pinState';

const HERE = { latitude: 1, longitude: 1 };
const THERE = { latitude: 2, longitude: 2 };

const served = { id: 'hub' } as PinState['hub'];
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
const hubFound = (hub = served): PinEvent => ({ type: 'hubFound', point: HERE, hub });
const found = (point: typeof HERE, text: string): PinEvent => ({
  type: 'addressFound',
  address: addressAt(point, text),
});
const placeFound: PinEvent = {
  type: 'placeFound',
  placeId: 'place',
  address: addressAt(THERE, 'Picked'),
};
const picked: PinEvent = { type: 'suggestionPicked', placeId: 'place', text: 'Typed' };
const failed: PinEvent = { type: 'lookupFailed' };
const retried: PinEvent = { type: 'retried' };
const touched: PinEvent = { type: 'mapTouched' };
const cleared: PinEvent = { type: 'textEdited', text: '' };

const NEW = {};
const EDITED = { location: HERE, address: { formattedAddress: 'Given' } };
const SEARCHED = { address: { formattedAddress: 'Typed' }, autoCompletePlaceId: 'place' };
/** An address that was looked up at `HERE`. */
const ready = [focused(NEW), settledAt(HERE), hubFound(), found(HERE, 'Looked up')];
const outside = [focused(NEW), settledAt(HERE), hubFound(null)];

const address = (formattedAddress: string) => ({ googleAddress: { formattedAddress } });
const hubAt = (point: typeof HERE) => ({ lookup: { find: 'hub', point }, button: 'loading' });
const addressLookupAt = (point: typeof HERE) => ({ lookup: { find: 'address', point } });
const idle = { lookup: undefined };
const enabled = { ...idle, button: 'enabled' };
const disabled = { ...idle, button: 'disabled' };

test.each<[string, PinEvent[], object]>([
  ['a settled pin asks for its hub', [focused(NEW), settledAt(HERE)], hubAt(HERE)],
  ['then for its address', ready.slice(0, 3), { ...addressLookupAt(HERE), button: 'loading' }],
  ['which can be confirmed', ready, { ...enabled, ...address('Looked up') }],
  ['a pin that settles where it was asks nothing', [...ready, settledAt(HERE)], enabled],
  ['a moved pin asks again', [...ready, touched, settledAt(THERE)], hubAt(THERE)],
  [
    'outside every area there is no address text',
    outside,
    { ...disabled, isOutsideArea: true, inputValue: undefined },
  ],
  ['an emptied field says so again', [...outside, cleared, touched], { inputValue: undefined }],
  [
    'back inside the area, the address returns',
    [...outside, settledAt(THERE), hubFound(), found(THERE, 'Inside')],
    { ...enabled, isOutsideArea: false, inputValue: 'Inside' },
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
    { ...hubAt(THERE), camera: { center: THERE }, inputValue: 'Picked' },
  ],
  [
    'nor when it cannot be found',
    [focused(SEARCHED), failed, settledAt(HERE)],
    { ...idle, button: 'failed', inputValue: 'Typed' },
  ],
  [
    'unless the map is touched',
    [focused(SEARCHED), settledAt(HERE), failed, touched, settledAt(HERE)],
    hubAt(HERE),
  ],
  [
    'which also brings back the address before',
    [...ready, picked, failed, touched],
    { ...addressLookupAt(HERE), inputValue: 'Looked up' },
  ],
  [
    'a drag after a pick wins',
    [...ready, picked, touched, settledAt(THERE)],
    { ...hubAt(THERE), lastPlaceId: '' },
  ],
  [
    'the last picked place is not asked for again',
    [...ready, picked, placeFound, hubFound(), picked],
    { ...enabled, inputValue: 'Typed' },
  ],
  [
    'outside, the field keeps saying so until the place is found',
    [...outside, cleared, picked],
    { inputValue: undefined, button: 'loading' },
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
  [
    'a cleared field gets its text back, and the address is asked for again',
    [...ready, cleared, touched],
    { ...addressLookupAt(HERE), inputValue: 'Looked up' },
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
  expect(events.reduce(reducePin, startPin(NEW))).toMatchObject(expected);
});

test('a lookup that was covered is a new one, so that it is sent', () => {
  const before = reducePin(startPin(EDITED), focused(EDITED));
  expect(reducePin(before, focused(EDITED)).lookup).not.toBe(before.lookup);
});
