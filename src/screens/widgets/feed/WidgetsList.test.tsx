import { fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { getErrorWidgetData } from '@/catalog/schedules/useHomeSchedules';
import { campaign, feedRow } from '@/testing/campaigns';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { WidgetsList } from './WidgetsList';

afterEach(() => vi.useRealTimers());

test('a press names the campaign and its place, at most once a second', async () => {
  const containers = [
    feedRow('SMALL_BANNER', [campaign('Sold out', { products: [] })]),
    feedRow('LARGE_BANNER', [campaign('Fruit'), campaign('Bread')]),
  ];
  const { navigations } = await renderWithApp(<WidgetsList data={{ containers }} />);
  vi.useFakeTimers();
  const press = async (title: string, thenWaitMs: number) => {
    fireEvent.click(screen.getByText(title));
    await wait(thenWaitMs);
  };

  await press('Sold out', 100);
  await press('Bread', 400);
  await press('Bread', 700);
  await press('Fruit', 2000);

  expect(navigations.map(({ params }) => params)).toMatchObject([
    { campaignTrackerArgs: { campaignId: 'Bread', rowNumber: 1, positionNumber: 1 } },
    { campaignTrackerArgs: { campaignId: 'Fruit', rowNumber: 1, positionNumber: 0 } },
  ]);
});

test.for([
  { type: 'LARGE_BANNER', ads: [false, true], labels: 1 },
  { type: 'RECIPES', ads: [false, true], labels: 0 },
  { type: 'RECIPES', ads: [true, false], labels: 1 },
])('a $type row with ads $ads shows $labels ad labels', async ({ type, ads, labels }) => {
  const campaigns = ads.map((isAd, id) => campaign(`${id}`, { adTag: isAd ? 'Ad' : undefined }));
  await renderWithApp(<WidgetsList data={{ containers: [feedRow(type, campaigns)] }} />);
  expect(screen.queryAllByText('Ad')).toHaveLength(labels);
});

test.for([
  { card: 'Order Again', customer: 'Ana', opens: { params: { screen: 'OrdersStack' } } },
  { card: 'Order Again', customer: undefined, opens: { name: 'AllOrdersBottomSheetScreen' } },
  { card: 'Search', customer: undefined, opens: { params: { screen: 'SearchScreen' } } },
])('$card opens $opens for $customer', async ({ card, customer, opens }) => {
  const { store } = await openShop({ customer });
  const containers = [feedRow('MENU_WIDGET')];
  const { navigations } = await renderWithApp(<WidgetsList data={{ containers }} />, { store });
  fireEvent.click(screen.getByRole('button', { name: card }));
  expect(navigations).toMatchObject([opens]);
});

test('the error row refreshes the feed', async () => {
  const onRefresh = vi.fn<() => void>();
  const data = getErrorWidgetData().editorialGroupsData;
  await renderWithApp(<WidgetsList data={data} onRefresh={onRefresh} />);
  fireEvent.click(screen.getByRole('button', { name: 'Refresh page' }));
  expect(onRefresh).toHaveBeenCalledOnce();
});

test('a widget with a broken record leaves its neighbours, and recovers with the next feed', async () => {
  const onRefresh = vi.fn<() => void>();
  const feed = (fruit: object) => {
    const rows = [campaign('Fruit', fruit), campaign('Bread')];
    const containers = rows.map((row, index) => feedRow(`LARGE_BANNER_${index + 1}`, [row]));
    return <WidgetsList data={{ containers }} onRefresh={onRefresh} />;
  };
  const { rerender } = await renderWithApp(feed({ title: {}, displayTitle: {} }));
  expect(screen.getByText('Bread')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  expect(onRefresh).toHaveBeenCalledOnce();
  rerender(feed({}));
  expect(screen.getByText('Fruit')).toBeTruthy();
});
