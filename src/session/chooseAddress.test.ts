import { expect, test } from 'vitest';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { type AddressChoice, chooseAddress } from './chooseAddress';

const tower = { lat: 1, lng: 1 };
const flat42 = { ...tower, id: '42', aptNumber: '42' };
const flat43 = { ...tower, id: '43', aptNumber: '43', isActive: true };
const flat42b = { ...flat42, aptNumber: '42b' };
const beach = { lat: 2, lng: 2, id: 'beach', aptNumber: '' };
const office = { lat: 3, lng: 3, id: 'office', aptNumber: '7', isActive: true };
const typed = { ...tower, aptNumber: '42', isActive: true };
const withNotes = { ...typed, deliveryInstructions: 'Ring twice' };
const street = { formattedAddress: 'Rua Augusta', route: 'Rua Augusta' };
const house = { ...street, formattedAddress: 'Rua Augusta, 15', street: '15' };
const known = { ...house, ...flat42, deliveryInstructions: 'Ring' };
const inTowerA = { ...flat42, id: 'a', deliveryInstructions: 'Torre A', isActive: true };
const inTowerB = { ...flat42, id: 'b', deliveryInstructions: 'Torre B' };
const typedB = { ...typed, deliveryInstructions: 'torre b ' };
const nearby = { lat: 1.0001, lng: 1 };
const confirmedOnMap = { ...tower, isActive: true };

interface Case {
  held: [string, DeliveryAddress];
  saved: [string, DeliveryAddress[] | undefined];
  /** The phone's address when absent. */
  address?: DeliveryAddress;
  next?: AddressChoice['next'];
}

const unknown: Case['saved'] = ['has not responded', undefined];
const empty: Case['saved'] = ['has none', []];
const withTower: Case['saved'] = ['has two flats there', [beach, flat42, flat43]];
const elsewhere: Case['saved'] = ['has others', [beach, office]];
const condominium: Case['saved'] = ['has it in two towers', [flat42, inTowerA, inTowerB]];
const atHome = { ...typed, labelId: '001' };
const asOther = { ...typed, labelId: '999' };
const homeInA = { ...inTowerA, labelId: '001' };
const officeInA = { ...inTowerA, labelId: '002' };
const otherFlat = { ...flat42, labelId: '999' };
const corrected = { ...flat42, aptNumber: '42 B' };

test.each<Case>([
  { held: ['a saved flat', flat42], saved: unknown },
  { held: ['a saved flat', flat42], saved: empty },
  { held: ['a saved flat', flat42], saved: ['has corrected it', [corrected]], address: corrected },
  { held: ['a flat deleted elsewhere', flat42], saved: elsewhere, address: office, next: 'show' },
  {
    held: ['a flat saved anew elsewhere', { ...flat42, id: 'old' }],
    saved: withTower,
    address: flat42,
  },

  { held: ['a typed flat', typed], saved: unknown, next: 'save' },
  { held: ['a typed flat', typed], saved: elsewhere, next: 'save' },
  { held: ['a typed flat', typed], saved: withTower, address: flat42 },
  { held: ['a typed flat', { ...typed, aptNumber: '9' }], saved: withTower, next: 'save' },
  { held: ['a flat with new instructions', withNotes], saved: withTower, next: 'save' },
  { held: ['a flat without its notes', typed], saved: ['has them', [known]], address: known },
  { held: ['a flat of tower B', typedB], saved: ['has tower A', [inTowerA]], next: 'save' },
  { held: ['a flat of tower B', typedB], saved: condominium, address: inTowerB },
  { held: ['a flat of no tower', typed], saved: condominium, address: flat42 },
  {
    held: ['a flat of no tower', typed],
    saved: ['has only those of towers', [inTowerA, inTowerB]],
    next: 'save',
  },
  { held: ['a flat with another label', asOther], saved: ['has it', [homeInA]], next: 'save' },
  { held: ['a home', atHome], saved: ['has it', [homeInA]], address: homeInA },
  { held: ['a home', atHome], saved: ['calls it the office', [officeInA]], address: officeInA },
  { held: ['a home', atHome], saved: ['has two doors', [homeInA, otherFlat]], next: 'save' },
  {
    held: ['a flat of tower B, deleted elsewhere', { ...inTowerB, id: 'old' }],
    saved: ['has tower A', [inTowerA]],
    address: inTowerA,
    next: 'show',
  },
  {
    held: ['"42 B"', { ...typed, aptNumber: '42 B ' }],
    saved: ['has "42b"', [flat42b]],
    address: flat42b,
  },
  {
    held: ['a flat with a new pin', { ...house, ...typed, ...nearby }],
    saved: ['has it', [known]],
    address: { ...known, ...nearby },
    next: 'save',
  },
  {
    held: ['a point of a street', { ...street, ...typed, ...nearby }],
    saved: ['has another', [{ ...street, ...flat42 }]],
    next: 'save',
  },
  { held: ['a point of the map', confirmedOnMap], saved: withTower, next: 'save' },

  { held: ['a place', tower], saved: unknown, next: 'complete' },
  { held: ['a place', tower], saved: empty, next: 'complete' },
  { held: ['a place', tower], saved: withTower, address: flat43 },
  {
    held: ['a place', tower],
    saved: [
      'has two flats there, and uses neither',
      [office, flat42, { ...flat43, isActive: false }],
    ],
    address: flat42,
    next: 'show',
  },
  { held: ['a place', tower], saved: elsewhere, address: office, next: 'show' },
  { held: ['a place', tower], saved: ['has only a beach', [beach]], address: beach, next: 'show' },
  { held: ['nothing', {}], saved: elsewhere, address: office, next: 'show' },
])('the phone holds $held.0, the account $saved.0: $next', ({ held, saved, address, next }) => {
  expect(chooseAddress(held[1], saved[1])).toEqual({ address: address ?? held[1], next });
});
