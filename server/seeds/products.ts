import {
  type Category,
  type CountryCode,
  type Product,
  type Size,
  sizeText,
} from '../world/shop.ts';
import { type Brand, brandOf, smallMakers } from './brands.ts';
import { catalogue } from './catalogue.ts';
import type { ProductLine } from './catalogueTypes.ts';
import { type Kind, kindOf } from './kinds.ts';
import { noiseOf } from './noise.ts';
import { textFor } from './textFor.ts';

/** A product as the tables give it, before a hub puts a price on it. */
export interface RangeItem {
  product: Product;
  /** In reais, whatever the country. */
  basePrice: number;
  plusOnly: boolean;
  earnsNoPoints?: boolean;
}

/** A line with the defaults of its sub-category filled in. */
interface Variant extends ProductLine {
  /** The sub-category's emoji, used when neither the line nor its kind has one. */
  commonEmoji?: string;
}

const claims: Record<string, string> = {
  'Zero Açúcar': 'Sugar Free',
  Zero: 'Sugar Free',
  'Zero Lactose': 'Lactose Free',
  Decaf: 'Caffeine Free',
  Orgânico: 'Organic',
  Orgânica: 'Organic',
  Orgânicos: 'Organic',
  Desnatado: 'Fat Free',
  Light: 'Low Calorie',
};

/** "Xampu Lavanda Nenufim para Bebê", but "Suco Laranja Integral Pomarim". */
const isPurpose = (form = '') => /^(para|sem|sin|con) /.test(form);

/** On the label, but not in the name: "Torrada Tostarela", beside "Torrada Alho Tostarela". */
const plainKinds = new Set(['Tradicional', 'Original']);

const notes: Record<CountryCode, Record<string, string>> = {
  BR: {
    Refrigerated: 'Conserve refrigerado, entre 1 °C e 8 °C.',
    Frozen: 'Mantenha congelado, a −12 °C ou mais frio.',
    alcohol: 'Venda proibida para menores de 18 anos. Beba com moderação.',
  },
  MX: {
    Refrigerated: 'Consérvese en refrigeración, entre 1 °C y 8 °C.',
    Frozen: 'Manténgase congelado, a −12 °C o menos.',
    alcohol: 'Prohibida su venta a menores de 18 años. Bebe con moderación.',
  },
};

/** Reads "500 g" and "6 x 350 ml". */
function parseSize(text: string, country: CountryCode): Size {
  const [, packs, amount, unit = ''] = /^(?:(\d+) x )?([\d.]+) (.+)$/.exec(text) ?? [];
  if (!amount) throw new Error(`"${text}" is no size`);
  const piece = country === 'BR' ? 'un' : 'pz';
  // On a card "1 l" reads as eleven.
  const printed: Record<string, string> = { un: piece, l: 'L' };
  const content = { amount: Number(amount), unit: printed[unit] ?? unit };
  return packs ? { amount: Number(packs), unit: piece, each: content } : content;
}

function descriptionOf(variant: Variant, country: CountryCode): string {
  const note = notes[country];
  return [
    textFor(variant.about ?? '', country),
    ...(variant.tags ?? []).map((tag) => note[tag]),
    variant.alcohol ? note.alcohol : undefined,
  ]
    .filter(Boolean)
    .map((text) => `<p>${text}</p>`)
    .join('');
}

/** Narrow phones hide a card's size, so the picture tells the sizes of one product apart. */
function scaleOf(price: number, { sizes = {} }: Variant): number {
  const larger = Object.entries(sizes).filter(
    ([size, other]) => other > price && !/^\+| x /.test(size),
  );
  return 0.82 ** larger.length;
}

function rangeItem(
  variant: Variant,
  subCategoryId: string,
  country: CountryCode,
  brand: Brand | undefined,
  kind: Kind | undefined,
  [sizeKey, basePrice]: [string, number],
): RangeItem {
  const kindName = country === 'BR' ? kind?.pt : kind?.es;
  const [product = '', form] = textFor(variant.name, country).split(' … ');
  const variety = plainKinds.has(kindName ?? '') ? undefined : kindName;
  const end = isPurpose(form) ? [brand?.name, form] : [form, brand?.name];
  const title2 = [product, variety, ...end].filter(Boolean).join(' ');
  const tableSize = sizeKey.replace('+', '');
  const size = parseSize(tableSize, country);
  const title = `${title2} ${sizeText(size)}`;
  const claim = claims[kind?.pt ?? ''];
  return {
    basePrice: basePrice * (brand?.price ?? 1),
    plusOnly: sizeKey.startsWith('+'),
    earnsNoPoints: variant.earnsNoPoints,
    product: {
      sku: skuOf(
        [country, product, form, kindName, brand?.name, tableSize].filter(Boolean).join(' '),
      ),
      title,
      title2,
      brand: brand?.name ?? '',
      brandDivision: brand?.division ?? '',
      brandOwner: brand?.owner ?? '',
      size,
      tags: [...(variant.tags ?? []), ...(claim ? [claim] : [])],
      subCategoryIds: [subCategoryId],
      description: descriptionOf(variant, country),
      alcohol: variant.alcohol || null,
      hasOnePicture: variant.hasOnePicture,
      picture: {
        shape: variant.pack ?? 'loose',
        emoji: variant.emoji ?? kind?.emoji ?? variant.commonEmoji ?? 'package',
        colour: kind?.colour ?? brand?.colour ?? '#8fbf6a',
        brandColour: brand?.colour,
        scale: scaleOf(basePrice, variant),
        label: kindName ?? product,
      },
    },
  };
}

/** Thirteen digits, as on a bar code; the same for a title at every start. */
function skuOf(title: string): string {
  const digits = [title, `#${title}`].map((text) => Math.floor(noiseOf(text) * 1e5));
  return `789${digits.map((part) => String(part).padStart(5, '0')).join('')}`;
}

function itemsOfLine(
  variant: Variant,
  subCategoryId: string,
  country: CountryCode,
  makers: (Brand | undefined)[],
): RangeItem[] {
  if (!textFor(variant.name, country)) return [];
  const kinds = variant.kinds?.map(kindOf) ?? [undefined];
  return makers.flatMap((brand) =>
    kinds.flatMap((kind) =>
      Object.entries(variant.sizes ?? {}).map((size) =>
        rangeItem(variant, subCategoryId, country, brand, kind, size),
      ),
    ),
  );
}

const subCategoryIdOf = (categoryId: string, position: number) => `${categoryId}-${position + 1}`;

export function categoriesOf(country: CountryCode): Category[] {
  return catalogue.map(({ id, title, cover: [backdrop, ...emojis], subCategories }) => ({
    id,
    title: textFor(title, country),
    picture: { format: 'tile', backdrop, emojis },
    subCategories: subCategories.map((subCategory, position) => ({
      id: subCategoryIdOf(id, position),
      title: textFor(subCategory.title, country),
    })),
  }));
}

/** A country's products, padded with `smallMakers` until a core hub has `atLeast` of them. */
export function rangeOf(country: CountryCode, atLeast: number): RangeItem[] {
  const itemsOf = (maker?: Brand) =>
    catalogue.flatMap(({ id, subCategories }) =>
      subCategories.flatMap(({ lines, emoji: commonEmoji, ...defaults }, position) =>
        lines.flatMap((line) => {
          const variant = { ...defaults, ...line, commonEmoji };
          const makers = maker ? [maker] : (variant.brands?.map(brandOf) ?? [undefined]);
          return itemsOfLine(variant, subCategoryIdOf(id, position), country, makers);
        }),
      ),
    );
  const range = itemsOf();
  for (const maker of smallMakers) {
    if (range.filter(({ plusOnly }) => !plusOnly).length >= atLeast) break;
    range.push(...itemsOf(maker));
  }
  return range;
}
