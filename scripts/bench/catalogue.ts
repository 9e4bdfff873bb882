import type { AllCategoriesQuery } from '@/api/operations.generated';
import { setupStore } from '@/app/store';
import { processInventoryResponse } from '@/catalog/catalogRefresh';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import type { Measurement } from '../bench.ts';

const CATEGORIES = 20;
const SUB_CATEGORIES = 10;
const PRODUCTS = 50;
const ROUNDS = 30;

const listOf = <Entry>(length: number, make: (index: number) => Entry) =>
  Array.from({ length }, (_, index) => make(index));

/** The response body, including `__typename` fields. */
function catalogueText(): string {
  const product = (id: string) => ({
    __typename: 'Product',
    sku: `BR-${id}`,
    title: `Arroz branco tipo 1 ${id} 500 g`,
    title2: `Arroz branco ${id}`,
    packshot1_front_grid_small: {
      __typename: 'Asset',
      url: `https://pictures.test/${id}/front.png?w=266&h=266`,
    },
    ui_content_1: 500,
    ui_content_1_uom: 'g',
    ui_content_2: null,
    ui_content_2_uom: null,
    tags: ['Refrigerated', 'Vegan'],
    brand: `Marca ${id}`,
    brand_division: 'Mercearia',
    brand_owner: 'Alimentos do Vale',
  });
  const categories = listOf(CATEGORIES, (category) => ({
    cmsMainCategory: {
      __typename: 'GraphCmsMainCategory',
      wemu_id: `${category}`,
      title: `Categoria ${category}`,
      list_image_three: { url: `https://pictures.test/categories/${category}.png` },
    },
    subCategories: listOf(SUB_CATEGORIES, (sub) => ({
      cmsSubCategory: { wemu_id: `${category}-${sub}`, title: `Subcategoria ${sub}` },
      products: listOf(PRODUCTS, (index) => ({
        __typename: 'AvailableProduct',
        cmsProduct: product(`${category}-${sub}-${index}`),
      })),
    })),
  }));
  return JSON.stringify({ availableCategories: { hubId: 'hub', categories } });
}

function timeOf(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/** Times storing a first catalogue, the same one again, and one with one changed product. */
export default async function measureCatalogue(): Promise<Measurement[]> {
  const text = catalogueText();
  const times: Record<'reading' | 'first' | 'again' | 'changed', number[]> = {
    reading: [],
    first: [],
    again: [],
    changed: [],
  };
  for (let round = 0; round < ROUNDS; round += 1) {
    const { dispatch } = setupStore();
    const read = (body: string) => JSON.parse(body) as AllCategoriesQuery;
    const timeToStore = (body: string) => {
      const data = read(body);
      const assortmentType = AssortmentType.Core;
      return timeOf(() => dispatch(processInventoryResponse({ data, assortmentType })));
    };
    const first = text.replace('"hub"', `"hub ${round}"`);
    times.reading.push(timeOf(() => read(first)));
    times.first.push(timeToStore(first));
    times.again.push(timeToStore(first));
    times.changed.push(timeToStore(first.replace('Arroz branco 0-0-9', 'Arroz integral')));
  }
  const ratio = (name: string, taken: number[]): Measurement => ({
    name,
    // Compares the fastest rounds, to leave out noise from other processes.
    measured: Math.min(...taken) / Math.min(...times.reading),
    bound: 2,
    unit: 'x JSON.parse',
  });
  return [
    ratio('a catalogue of 10,000 products, parsed and stored', times.first),
    ratio('the same catalogue again', times.again),
    ratio('the catalogue with a change', times.changed),
  ];
}
