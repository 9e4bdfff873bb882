import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { getErrorWidgetData } from '@/catalog/schedules/useHomeSchedules';
import { campaign, feedRow } from '@/testing/campaigns';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import type { WidgetPressHandler } from '../useNavigateToWidget';
import { WidgetsList } from './WidgetsList';

afterEach(() => vi.useRealTimers());

test('a press names the campaign and its place, at most once a second', async () => {
  const onWidgetPress = vi.fn<WidgetPressHandler>();
  const containers = [
    feedRow('SMALL_BANNER', [campaign('Sold out', { products: [] })]),
    feedRow('LARGE_BANNER', [campaign('Fruit'), campaign('Bread')]),
  ];
  await renderWithApp(<WidgetsList data={{ containers }} onWidgetPress={onWidgetPress} />);
  vi.useFakeTimers();
  const press = async (title: string, thenWaitMs: number) => {
    fireEvent.click(screen.getByText(title));
    await act(() => vi.advanceTimersByTimeAsync(thenWaitMs));
  };

  await press('Sold out', 100);
  await press('Bread', 400);
  await press('Bread', 700);
  await press('Fruit', 2000);

  expect(onWidgetPress.mock.calls.map(([, place]) => place)).toMatchObject([
    { campaignId: 'Bread', rowNumber: 1, positionNumber: 1 },
    { campaignId: 'Fruit', rowNumber: 1, positionNumber: 0 },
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
  { customer: 'Ana', hasHistory: true },
  { customer: undefined, hasHistory: false },
])('"Order Again" knows whether $customer has ordered', async ({ customer, hasHistory }) => {
  const { store, operations } = await openShop({ customer });
  const onPress = vi.fn<(hasOrderHistory: boolean) => void>();
  await renderWithApp(
    <WidgetsList data={{ containers: [feedRow('MENU_WIDGET')] }} onOrderHistoryPress={onPress} />,
    { store },
  );
  await vi.waitFor(() => {
    fireEvent.click(screen.getByTestId('menu-widget-orderHistory'));
    expect(onPress).toHaveBeenLastCalledWith(hasHistory);
  });
  expect(operations.some(({ name }) => name === 'OrderHistories')).toBe(hasHistory);
});

test('the error row refreshes the feed', async () => {
  const onRefresh = vi.fn<() => void>();
  const data = getErrorWidgetData().editorialGroupsData;
  await renderWithApp(<WidgetsList data={data} onRefresh={onRefresh} />);
  fireEvent.click(screen.getByRole('button', { name: 'Refresh page' }));
  expect(onRefresh).toHaveBeenCalledOnce();
});
