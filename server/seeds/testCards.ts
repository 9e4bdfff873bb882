export type CardBehaviour = 'works' | 'declined' | 'needsNoCode' | 'staysPending';

/** Any other number works too, with any future expiry date and any security code. */
export const testCards: { label: string; number: string; behaviour: CardBehaviour }[] = [
  { label: 'A card that works', number: '4111111111111111', behaviour: 'works' },
  { label: 'Declined', number: '4000000000000002', behaviour: 'declined' },
  { label: 'Never asks for its code', number: '5555444433331111', behaviour: 'needsNoCode' },
  { label: 'Stays pending', number: '4000000000003220', behaviour: 'staysPending' },
];

/** No card can be added under this name. */
export const REFUSED_HOLDER = 'Refused Holder';

export const EXAMPLE_CPF = '52998224725';
