import { backdrops } from '../../pictures/backdrops.ts';
import type { Scene, SceneFormat } from '../../pictures/scenes.ts';
import type { Campaign, CampaignField, ScheduleGroup, Screen } from '../../world/schedules.ts';
import type { Bundle, Offer } from '../../world/shop.ts';
import { noiseOf } from '../noise.ts';
import type { Shelf } from '../shelf.ts';
import { textFor } from '../textFor.ts';
import type { CampaignTable, Row } from './campaignTypes.ts';

const MIN_STOCK_UNITS = 36;

const formats: [widget: string, format: SceneFormat, products: number][] = [
  ['X_LARGE_EGG_BANNER', 'egg', 24],
  ['LARGE_BANNER', 'large', 24],
  ['SMALL_BANNER', 'small', 18],
  ['DEEPLINK', 'narrow', 0],
  ['RECIPES', 'recipe', 0],
  ['COLLECTION', 'collection', 18],
  ['SMART_BASKETS', 'large', 8],
  ['SINGLE_PRODUCT_SWIMLANE', 'large', 14],
];

const formatOf = (widget: string) => formats.find(([name]) => widget.startsWith(name));

interface Plan {
  shelf: Shelf;
  bundles: Bundle[];
  /** Collects the pictures of the campaigns. */
  scenes: Map<string, Scene>;
}

/** Builds the editorial content of one screen of one hub. */
export function planScreen(
  screen: Screen,
  rows: Row[],
  { shelf, bundles, scenes }: Plan,
): ScheduleGroup[] {
  const localise = (text: string) => textFor(text, shelf.hub.country);

  const json = (id: string, value: unknown): CampaignField => ({
    __typename: 'CampaignFieldJson',
    id,
    value,
  });

  function media(id: string, name: string, scene: Scene): CampaignField {
    scenes.set(name, scene);
    return { __typename: 'CampaignFieldMedia', id, scene: name };
  }

  function pictureFields({ picture, words, brand }: CampaignTable, widget: string, name: string) {
    // The order screen shows its deep links as large banners.
    const [, format = 'large'] = (screen !== 'activeOrder' && formatOf(widget)) || [];
    if (!picture) return [];
    const [backdrop, ...emojis] = picture;
    const [headline, line] = words?.map(localise) ?? [];
    const logo: Scene = { format: 'logo', backdrop, emojis: emojis.slice(0, 1) };
    return [
      media('MEDIA', name, { format, backdrop, emojis, headline, line }),
      json('COLOR', backdrops[backdrop].deep),
      json('TITLE_COLOR', backdrops[backdrop].ink),
      ...(widget === 'COLLECTION' ? [media('LOGO', `${name}-logo`, logo)] : []),
      ...(brand ? [json('BRAND', brand)] : []),
    ];
  }

  function productField(table: CampaignTable, widget: string): CampaignField[] {
    const { from = [], products, ingredients, reduced, brand, tag } = table;
    if (ingredients) {
      const amounts = ingredients.map((text) => {
        const [, mark, count, label = ''] = /^(!?)(\d+) (.+)$/.exec(text) ?? [];
        const offer = shelf.named(label);
        offer.quantity = Math.max(offer.quantity, MIN_STOCK_UNITS);
        return { sku: offer.sku, count: Number(count), essential: mark === '!' };
      });
      return [{ __typename: 'CampaignFieldRecipesProducts', id: 'PRODUCTS', products: amounts }];
    }
    if (table.bundled) {
      const skus = bundles.flatMap(({ items }) =>
        items.filter(({ isSecondary }) => !isSecondary).map(({ sku }) => sku),
      );
      return [{ __typename: 'CampaignFieldProducts', id: 'PRODUCTS', skus }];
    }
    if (!products && !from.length) return [];
    const accepts = ({ product, compareAtPrice }: Offer) =>
      (!reduced || compareAtPrice !== null) &&
      (!brand || product.brand === brand) &&
      (!tag || product.tags.includes(tag));
    const [, , count = 12] = formatOf(widget) ?? [];
    const offers = products?.map(shelf.named) ?? shelf.from(from, table.count ?? count, accepts);
    const __typename = table.chosenBy ?? 'CampaignFieldProducts';
    return [{ __typename, id: 'PRODUCTS', skus: offers.map(({ sku }) => sku) }];
  }

  function campaignFrom(table: CampaignTable, widget: string, id: string): Campaign {
    const value = (text: string | string[] | boolean) =>
      typeof text === 'string' ? localise(text) : Array.isArray(text) ? text.map(localise) : text;
    return {
      id,
      metricsId: `${widget.toLowerCase()}-${id}`,
      title: localise(table.title),
      type: { name: widget },
      rank: noiseOf(id) < 0.8 ? 1 + Math.floor(noiseOf(`${id} rank`) * 20) : null,
      fields: [
        ...pictureFields(table, widget, id),
        ...Object.entries(table.fields ?? {}).map(([type, text]) => json(type, value(text))),
        ...productField(table, widget),
      ],
    };
  }

  return rows.map(({ widget, title = '', category, campaigns = [] }, row) => {
    const id = `${shelf.hub.id}-${screen}-${row + 1}`;
    return {
      id,
      order: row + 1,
      title: localise(title),
      category,
      container: { id: widget, title: localise(title) },
      schedules: campaigns.map((table, index) => ({
        order: index + 1,
        userSegments: table.segment ? [{ filter: 1 as const, name: table.segment }] : [],
        campaign: campaignFrom(table, widget, `${id}-${index + 1}`),
      })),
    };
  });
}
