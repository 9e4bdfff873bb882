/** Where phone numbers of customers may come from. */
export const countries = [
  { name: 'Brasil', isoCode: 'BR', dialCode: '55' },
  { name: 'México', isoCode: 'MX', dialCode: '52' },
  { name: 'Colômbia', isoCode: 'CO', dialCode: '57' },
  { name: 'Peru', isoCode: 'PE', dialCode: '51' },
  { name: 'Chile', isoCode: 'CL', dialCode: '56' },
];
