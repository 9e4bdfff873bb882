import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { clearProductsState, setIsCatalogueLate } from '@/catalog/productsSlice';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { ProductSearchContainer } from './ProductSearchContainer';
import { useSearchActions } from './useSearchActions';

const Search = () => (
  <ProductSearchContainer
    {...useSearchActions()}
    disableWidgetsRecordInteractionOnMount
    onRemoveRequestToast={() => {}}
  />
);

async function openSearch({ hasSuggestions = true, customer = '' } = {}) {
  const featureFlags = { searchSuggestions: { isEnabled: hasSuggestions } };
  const shop = await openShop({ customer, state: { session: { featureFlags } } });
  const app = await renderWithApp(<Search />, { store: shop.store });
  const input = screen.getByTestId('search-bar-input');
  act(() => input.focus());
  const type = (value: string) => fireEvent.change(input, { target: { value } });
  const submit = (value: string) => {
    type(value);
    fireEvent.keyDown(input, { key: 'Enter' });
  };
  const termsSent = (operation: string) =>
    shop.operations
      .filter(({ name }) => name === operation)
      .map(({ variables }) => variables.searchTerm);
  return { ...shop, ...app, type, submit, termsSent };
}

afterEach(() => void vi.useRealTimers());

test('a submitted term is tidied, tracked once, and its first card opens as position 1', async () => {
  const searched = vi.spyOn(AnalyticsService, 'trackSearchTriggered');
  const clicked = vi.spyOn(AnalyticsService, 'trackProductTileClicked');
  const { submit, type, termsSent, navigations } = await openSearch();
  submit('Tomate   Italiano ');
  const cards = await screen.findAllByText('Tomate Italiano');

  expect(termsSent('SearchProducts')).toEqual(['Tomate Italiano']);
  expect(searched.mock.calls.map(([attributes]) => attributes)).toMatchObject([
    { 'Search Term': 'tomate italiano', 'Number of Results': cards.length },
  ]);
  fireEvent.click(cards[0] as HTMLElement);
  await waitFor(() => expect(navigations).toMatchObject([{ name: 'ProductDetailsStack' }]));
  expect(clicked.mock.lastCall?.[4]).toEqual({
    'Search Query Id': searched.mock.lastCall?.[0]['Query Id'],
    'Search Result Position': 1,
  });

  type('');
  expect(screen.queryByText('Tomate Italiano')).toBeNull();
  screen.getByText('Search our catalogue!');
});

test('without suggestions, a pause in typing searches the last text', async () => {
  const { type, termsSent } = await openSearch({ hasSuggestions: false });
  vi.useFakeTimers();
  type('to');
  await wait(700);
  type('tom');
  await wait(749);
  expect(termsSent('SearchProducts')).toEqual([]);
  await wait(1);
  await wait(100);
  expect(termsSent('SearchProducts')).toEqual(['tom']);
  expect(termsSent('SearchQuerySuggestions')).toEqual([]);
  expect(screen.queryByTestId('cancel-search')).toBeNull();
});

test('a late response suggests nothing for a text that has become too short', async () => {
  const { type, termsSent, intercept } = await openSearch();
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  intercept('SearchQuerySuggestions', (_, forward) => released.then(forward));
  vi.useFakeTimers();
  for (const text of ['to', 'tom', 't']) {
    type(text);
    await wait(50);
  }
  release();
  await wait(2000);
  expect(termsSent('SearchQuerySuggestions')).toEqual(['to']);
  expect(screen.queryAllByTestId(/^search-suggestion-entry-/)).toEqual([]);

  type('tom');
  await wait(2000);
  screen.getByTestId('search-suggestion-entry-tomate');
});

test('a pressed suggestion is searched, though newer ones arrive meanwhile', async () => {
  const { type, termsSent } = await openSearch();
  vi.useFakeTimers();
  type('to');
  await wait(2000);
  const row = screen.getByTestId('search-suggestion-entry-tomate');
  fireEvent.mouseDown(row);
  await wait(100);
  type('uva');
  await wait(2000);
  expect(termsSent('SearchQuerySuggestions')).toEqual(['to', 'uva']);
  fireEvent.mouseUp(row);
  expect(row.isConnected).toBe(true);
  fireEvent.click(row);
  await wait(100);
  expect(termsSent('SearchProducts')).toEqual(['tomate']);
});

test('a suggestion shows no link, and one without a text is left out', async () => {
  const { type, intercept } = await openSearch();
  const querySuggestions = [
    { objectId: 'tea', value: '<p><a href="https://example.com"><em>te</em>a</a></p>' },
    { objectId: 'blank', value: '' },
  ];
  intercept('SearchQuerySuggestions', () =>
    Response.json({ data: { searchQuerySuggestions: { searchTerm: 'te', querySuggestions } } }),
  );
  type('te');
  const rows = await screen.findAllByTestId(/^search-suggestion-entry-/);
  expect(rows.map(({ textContent }) => textContent)).toEqual(['tea']);
  expect(screen.queryByRole('link')).toBeNull();
});

test('a search that outlasts a pause in typing shows that it is running', async () => {
  const { submit, intercept } = await openSearch();
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  intercept('SearchProducts', (_, forward) => released.then(forward));
  const isBusy = () => screen.queryByRole('progressbar', { name: 'Loading' }) !== null;
  submit('tomate');
  expect(isBusy()).toBe(false);
  await waitFor(() => expect(isBusy()).toBe(true));
  release();
  await screen.findAllByText('Tomate Italiano');
});

test('the results of another search start at the top', async () => {
  const { submit } = await openSearch();
  submit('tomate');
  await screen.findAllByText('Tomate Italiano');
  screen.getByTestId('search-results').scrollTop = 300;
  submit('abacate');
  await screen.findAllByText(/^Abacate/);
  expect(screen.getByTestId('search-results').scrollTop).toBe(0);
});

test('a failed search is not reported as empty, and can be tried again', async () => {
  const { submit, control } = await openSearch();
  control('add-fault', { kind: 'graphql-error', operation: 'SearchProducts' });
  submit('tomate');
  await screen.findByText('Something went wrong, please try again.');
  expect(screen.queryByText(/^Sorry! We don't have results/)).toBeNull();
  expect(screen.queryByText('Tell us!')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findAllByText('Tomate Italiano');
});

test('the search key tries a failed search again, and not one that has found something', async () => {
  const { submit, control, termsSent } = await openSearch();
  control('add-fault', { kind: 'graphql-error', operation: 'SearchProducts' });
  submit('tomate');
  await screen.findByText('Something went wrong, please try again.');
  submit('tomate');
  await screen.findAllByText('Tomate Italiano');
  submit('tomate');
  expect(termsSent('SearchProducts')).toEqual(['tomate', 'tomate']);
});

test('a search waits for the catalogue, and says when that is late', async () => {
  const searched = vi.spyOn(AnalyticsService, 'trackSearchTriggered');
  const { submit, store } = await openSearch();
  act(() => void store.dispatch(clearProductsState()));
  submit('tomate');
  await waitFor(() => expect(screen.getByRole('progressbar', { name: 'Loading' })).toBeTruthy());
  act(() => void store.dispatch(setIsCatalogueLate(true)));
  expect(screen.queryByText(/^Sorry! We don't have results/)).toBeNull();
  expect(searched).not.toHaveBeenCalled();

  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findAllByText('Tomate Italiano');
  expect(searched).toHaveBeenCalledOnce();
});

test('a search without results apologises, and offers a regular what they bought before', async () => {
  const viewed = vi.spyOn(AnalyticsService, 'trackCampaignViewed');
  const { submit } = await openSearch({ customer: 'Ana' });
  submit('xyzzy');
  await screen.findByText(/^Sorry! We don't have results/);
  await screen.findByText('Buy Again!');
  await waitFor(() =>
    expect(viewed.mock.calls.map(([campaign]) => campaign)).toMatchObject([
      { campaignId: 'BUY_AGAIN', campaignType: 'Smart Swimlane' },
    ]),
  );
});
