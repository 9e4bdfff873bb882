import { expect, test } from 'vitest';
import { product } from '@/testing/products';
import type { CampaignField, ScheduleGroup } from './editorialRecords';
import { parseEditorialGroups } from './parseEditorialGroups';
import { isEmptyScheduleGroups, removeHiddenCampaigns } from './scheduleGroups';

const stock: Record<string, number> = { a: 1, b: 2, c: 3, gone: 0 };
const lookupProduct = (sku: string) =>
  sku in stock ? product(sku, { quantity: stock[sku] }) : undefined;
const isSkuBundled = (sku: string) => sku === 'b';
const categoriesMap = {
  a: { categories: [], subCategories: [{ id: '1', title: 'Pears' }] },
  b: {
    categories: [],
    subCategories: [
      { id: '2', title: 'Apples' },
      { id: '1', title: 'Pears' },
    ],
  },
};

const json = (fieldType: string, value: unknown = true): CampaignField => ({ fieldType, value });
const list = (...skus: string[]): CampaignField => ({
  fieldType: 'PRODUCTS',
  products: skus.map((sku) => ({ sku })),
});
const ingredient = (sku: string, count: number | null, essential = true): CampaignField => ({
  fieldType: 'PRODUCTS',
  products: [{ sku, count, essential }],
});
const campaign = (id: string, fields: CampaignField[], vondRecRank: number | null = null) => ({
  campaign: { id, title: ` ${id} `, vondRecRank, fields },
});
const row = (type: string, ...schedules: ScheduleGroup['schedules']): ScheduleGroup => ({
  id: `${type} row`,
  title: ' Row ',
  container: { id: type, title: ' Widget ' },
  schedules,
});

const parse = (
  groups: ScheduleGroup[],
  isInventoryLoaded = true,
  hidden = {},
  showHidden = false,
  isRankingEnabled = false,
) =>
  parseEditorialGroups(
    groups,
    isInventoryLoaded,
    lookupProduct,
    isSkuBundled,
    categoriesMap,
    showHidden,
    hidden,
    false,
    isRankingEnabled,
  );
const rowsOf = (...args: Parameters<typeof parse>) => parse(...args).editorialGroupsData.containers;
const only = (type: string, ...fields: CampaignField[]) =>
  rowsOf([row(type, campaign('x', fields))])[0]?.campaignsWidgetData[0];

test.each([
  ['a banner with what is sold out', 'LARGE_BANNER', [list('gone', 'a', 'unknown')], ['gone', 'a']],
  ['one that hides it', 'LARGE_BANNER', [list('gone', 'a'), json('HIDE_OOS')], ['a']],
  [
    'one that puts it last',
    'LARGE_BANNER',
    [list('gone', 'a'), json('RERANK_CAMPAIGN')],
    ['a', 'gone'],
  ],
  [
    'one with bundles alone',
    'LARGE_BANNER',
    [list('a', 'b'), json('HIDE_UNBUNDLED_PRODUCTS')],
    ['b'],
  ],
  ['one without products', 'LARGE_BANNER', [], undefined],
  ['a small banner without products', 'SMALL_BANNER', [], []],
  ['a small banner whose products are unknown', 'SMALL_BANNER', [list('unknown')], undefined],
  ['a link', 'DEEPLINK', [], []],
  ['a lane of two in stock', 'SINGLE_PRODUCT_SWIMLANE_2', [list('a', 'gone', 'b')], ['a', 'b']],
  ['a lane of one in stock', 'SINGLE_PRODUCT_SWIMLANE_2', [list('a', 'gone')], undefined],
  ['a collection of three', 'COLLECTION', [list('a', 'b', 'gone')], ['a', 'b', 'gone']],
  ['a collection of two', 'COLLECTION', [list('a', 'b')], undefined],
  ['a recipe that can be cooked', 'RECIPES', [ingredient('b', 2)], ['b']],
  ['a recipe with too little of an ingredient', 'RECIPES', [ingredient('a', 2)], undefined],
  ['a recipe that tells no amount', 'RECIPES', [ingredient('a', null)], undefined],
  ['a recipe that can do without', 'RECIPES', [ingredient('a', 2, false)], ['a']],
  [
    'one essential product left',
    'LARGE_BANNER',
    [list('a'), json('ESSENTIAL_PRODUCT', ['gone', 'b'])],
    ['a'],
  ],
  [
    'no essential product left',
    'LARGE_BANNER',
    [list('a'), json('ESSENTIAL_PRODUCT', ['gone'])],
    undefined,
  ],
  [
    'essential products that are no list',
    'LARGE_BANNER',
    [list('a'), json('ESSENTIAL_PRODUCT', 'gone')],
    ['a'],
  ],
  [
    'the winners of an auction that are in stock',
    'LARGE_BANNER',
    [
      {
        fieldType: 'PRODUCTS',
        topSortInfo: { auctionId: '1', products: [{ sku: 'gone' }, { sku: 'a' }] },
      },
    ],
    ['a'],
  ],
])('shows %s', (_case, type, fields, skus) => {
  expect(only(type, ...fields)?.products.map(({ sku }) => sku)).toEqual(skus);
});

test('without a catalogue only what needs no products is left', () => {
  const types = [
    'LARGE_BANNER',
    'SMALL_BANNER',
    'DEEPLINK',
    'BUY_AGAIN',
    'SINGLE_PRODUCT_SWIMLANE',
  ];
  const rows = rowsOf(
    types.map((type) => row(type, campaign(type, [list('a', 'b')]))),
    false,
  );
  expect(rows.map(({ containerType }) => containerType)).toEqual(['DEEPLINK', 'BUY_AGAIN']);
});

test.each([
  [2, 0],
  [3, 2],
])('a carousel of %i large banners makes %i rows of them', (planned, rows) => {
  const banners = Array.from({ length: planned }, (_, index) => campaign(`${index}`, [list('a')]));
  const groups = [
    row('X_LARGE_EGG_BANNER', ...banners),
    row('X_LARGE_EGG_BANNER', ...banners.slice(0, 1)),
  ];
  expect(rowsOf(groups)).toHaveLength(rows);
});

test('each lane of products is a row with the fields of its campaign', () => {
  const lane = (id: string) => campaign(id, [list('a', 'b')]);
  const type = 'SINGLE_PRODUCT_SWIMLANE';
  const { containers, campaignsScreenData } = parse([
    row(type, lane('1'), lane('2')),
    row('CATEGORIES'),
    row(type, lane('3')),
  ]).editorialGroupsData;
  expect(
    containers.map(({ id, title, containerTypeIndex }) => [id, title, containerTypeIndex]),
  ).toEqual([
    ['1', '1', 0],
    ['2', '2', 1],
    [undefined, 'Row', 0],
    ['3', '3', 2],
  ]);
  expect(campaignsScreenData.CATEGORIES).toEqual({
    id: 'CATEGORIES',
    editorialId: 'CATEGORIES row',
    title: 'Widget',
  });
});

const hideable = [
  row('DEEPLINK', campaign('secret', [json('HIDE_CAMPAIGN')]), campaign('open', [])),
];

test.each([
  ['unknown to the phone', {}, false, ['secret', 'open'], ['secret']],
  ['known as hidden', { secret: true }, false, ['open'], ['secret']],
  ['revealed by a link', { secret: false }, false, ['secret', 'open'], ['secret']],
  ['shown to the staff', { secret: true }, true, ['secret', 'open'], []],
])('a hidden campaign %s', (_case, hidden, showHidden, shown, marked) => {
  const { editorialGroupsData, hiddenCampaignsMap } = parse(hideable, true, hidden, showHidden);
  expect(editorialGroupsData.containers[0]?.campaignsWidgetData.map(({ id }) => id)).toEqual(shown);
  expect(Object.keys(hiddenCampaignsMap)).toEqual(marked);
});

test('other screens leave hidden campaigns out for good, and the rows that have no others', () => {
  const secret = row('DEEPLINK', campaign('secret', [json('HIDE_CAMPAIGN')]));
  const left = removeHiddenCampaigns([...hideable, secret]);
  expect(left.map(({ schedules }) => schedules.map(({ campaign: { id } }) => id))).toEqual([
    ['open'],
  ]);
});

test.each([
  ['X_LARGE_EGG_BANNER', '5 1 4 3 1 2 -'],
  ['LARGE_BANNER_2', '5 1 1 2 3 4 -'],
  ['SMALL_BANNER', '1 1 2 3 4 5 -'],
])('a row of %s is sorted by rank after its pinned campaigns', (type, expected) => {
  const ranked = [5, 1, 4, 3, 2, null, 1].map((rank, index) =>
    campaign(`${index}`, [list('a')], rank),
  );
  const ranks = rowsOf([row(type, ...ranked)], true, {}, false, true)[0]?.campaignsWidgetData.map(
    ({ vondRecRank }) => vondRecRank ?? '-',
  );
  expect(ranks?.join(' ')).toBe(expected);
});

const image = { baseUrl: 'https://pictures/1', type: 'IMAGE' };
const source = { uri: 'https://pictures/1/public', headers: { Accept: 'image/webp' } };

test.each([
  [[json('HIDE_TITLE')], { displayTitle: '' }],
  [[json('SHOW_TITLE'), json('HIDE_TITLE')], { displayTitle: 'x' }],
  [[json('SHOW_TITLE', false), json('HIDE_TITLE')], { displayTitle: '' }],
  [
    [json('COLOR', ' #fff '), json('BADGE', '-5%')],
    { widgetColor: '#fff', badge: { text: '-5%' } },
  ],
  [[json('COLOR', 7), json('SUBTITLE', '')], { widgetColor: undefined, subtitle: undefined }],
  [[{ fieldType: 'MEDIA', media: image }], { source }],
  [[{ fieldType: 'MEDIA', media: { ...image, type: 'VIDEO' } }], { source: undefined }],
  [[{ fieldType: 'LOGO', media: image }], { logoSource: source }],
  [[json('LOGO', image.baseUrl)], { logoSource: source }],
])('a campaign with %j', (fields, expected) => {
  expect(only('DEEPLINK', ...fields)).toMatchObject(expected);
});

test('the record of a campaign has its algorithm and segments, and lists its products by sub-category', () => {
  const schedule = {
    ...campaign('x', [
      json('HIDE_TITLE'),
      json('SHOW_SUB_CATEGORIES'),
      { fieldType: 'MEDIA', media: image },
      {
        ...list('a', 'b', 'c'),
        variant: 'B',
        algorithmModel: { id: '21', name: 'Picked' },
      },
    ]),
    userSegments: [
      { filter: 1, name: 'Parents' },
      { filter: -1, name: 'Vegans' },
    ],
  };
  const { campaignsScreenData } = parse([row('SMALL_BANNER', schedule)]).editorialGroupsData;
  expect(campaignsScreenData.x).toMatchObject({
    displayTitle: 'x',
    subCategory: [
      { title: 'Apples', data: [{ sku: 'b' }] },
      { title: 'Pears', data: [{ sku: 'a' }, { sku: 'b' }] },
    ],
    recommendationsAlgorithmModel: {
      'User Segment Targeted': ['Parents'],
      'User Segment Excluded': ['Vegans'],
      'Algo ID': '21',
      'Algo Name': 'Picked',
      'Algo Variant': 'B',
      'Image Type': 'IMAGE',
    },
  });
});

test('the same arguments give the same object', () => {
  const groups = [row('DEEPLINK')];
  const args = [groups, true, lookupProduct] as const;
  const first = parseEditorialGroups(...args);
  expect(parseEditorialGroups(...args)).toBe(first);
  expect(parseEditorialGroups([...groups], true, lookupProduct)).not.toBe(first);
});

test.each([
  [undefined, true],
  [[], true],
  [[row('CATEGORIES'), row('SURVEYS_WIDGET')], true],
  [[row('CATEGORIES'), row('DEEPLINK')], false],
])('the schedule %j is empty: %s', (groups, expected) => {
  expect(isEmptyScheduleGroups(groups)).toBe(expected);
});
