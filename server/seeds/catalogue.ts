import { baby } from './catalogue/baby.ts';
import { bakery } from './catalogue/bakery.ts';
import { breakfast } from './catalogue/breakfast.ts';
import { care } from './catalogue/care.ts';
import { cellar } from './catalogue/cellar.ts';
import { cleaning } from './catalogue/cleaning.ts';
import { dairy } from './catalogue/dairy.ts';
import { deli } from './catalogue/deli.ts';
import { desserts } from './catalogue/desserts.ts';
import { drinks } from './catalogue/drinks.ts';
import { flowers } from './catalogue/flowers.ts';
import { frozen } from './catalogue/frozen.ts';
import { fruit } from './catalogue/fruit.ts';
import { healthy } from './catalogue/healthy.ts';
import { home } from './catalogue/home.ts';
import { meat } from './catalogue/meat.ts';
import { pantry } from './catalogue/pantry.ts';
import { pets } from './catalogue/pets.ts';
import { snacks } from './catalogue/snacks.ts';
import { sweets } from './catalogue/sweets.ts';
import { vegetables } from './catalogue/vegetables.ts';

/** In the order in which the shop shows them. */
export const catalogue = [
  fruit,
  vegetables,
  bakery,
  dairy,
  deli,
  meat,
  frozen,
  desserts,
  drinks,
  snacks,
  sweets,
  breakfast,
  pantry,
  cellar,
  healthy,
  cleaning,
  home,
  care,
  baby,
  pets,
  flowers,
];
