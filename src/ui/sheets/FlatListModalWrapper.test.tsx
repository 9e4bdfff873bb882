import { CommonActions, StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { FlatListModalWrapper } from './FlatListModalWrapper';
import { CartQuantityContext } from './listSheet/FloatingCartButton';

const Blank = () => null;
const screens = { Sheet: () => <FlatListModalWrapper />, Cart: Blank };
const back = CommonActions.goBack();
const openCart = CommonActions.navigate('Cart');

afterEach(() => vi.useRealTimers());

test.each([
  ['going back', [back], ['ScreenBelow', 'Page']],
  ['going back twice', [back, back], ['ScreenBelow', 'Page']],
  ['going back, then opening the cart', [back, openCart], ['ScreenBelow', 'Page', 'Cart']],
  [
    'popping to the top, then opening the cart',
    [StackActions.popToTop(), openCart],
    ['ScreenBelow', 'Cart'],
  ],
  [
    'going back, then returning to an earlier screen',
    [back, CommonActions.navigate('ScreenBelow')],
    ['ScreenBelow'],
  ],
  ['replacing it', [StackActions.replace('Cart')], ['ScreenBelow', 'Page', 'Cart']],
])('on Android, %s removes the sheet 50 ms later and nothing else', async (_, actions, routes) => {
  const { openRoutes } = await renderWithApp(<Blank />, { routeName: 'Page', screens });
  await act(async () => navigationRef.dispatch(StackActions.push('Sheet')));
  vi.useFakeTimers();
  act(() => actions.forEach((action) => navigationRef.dispatch(action)));
  await wait(49);
  expect(openRoutes()).toContain('Sheet');
  await wait(1);
  expect(openRoutes()).toEqual(routes);
});

test("the back button is the sheet's only while nothing covers it", async () => {
  const onClose = vi.fn<() => void>();
  const { openRoutes } = await renderWithApp(<FlatListModalWrapper onClose={onClose} />, {
    screens,
  });
  await act(async () => navigationRef.dispatch(openCart));
  await act(async () => fireEvent.keyUp(window, { key: 'Escape' }));
  expect(onClose).not.toHaveBeenCalled();
  await act(async () => fireEvent.keyUp(window, { key: 'Escape' }));
  expect(onClose).toHaveBeenCalledOnce();
  expect(openRoutes()).toEqual(['ScreenBelow', 'ScreenUnderTest']);
});

test('each section is a grid of its own, and replaces the flat data', async () => {
  const items = (ids: string) => ids.split('').map((id) => ({ id }));
  await renderWithApp(
    <FlatListModalWrapper
      data={items('z')}
      sections={[
        { title: 'Fruit', data: items('abcd') },
        { title: 'Bread', data: items('ef') },
      ]}
      numColumns={3}
      renderItem={({ item, index }) => <Text testID="cell">{`${item.id}${index}`}</Text>}
    />,
  );
  const rows = new Set((await screen.findAllByTestId('cell')).map((cell) => cell.parentElement));
  expect([...rows].map((row) => row?.textContent)).toEqual(['a0b1c2', 'd3', 'e0f1']);
  expect(screen.getAllByRole('heading').map((title) => title.textContent)).toEqual([
    'Fruit',
    'Bread',
  ]);
});

test('the cart button shows once the cart has units', async () => {
  const onPress = vi.fn<() => void>();
  const sheet = (quantity: number) => (
    <CartQuantityContext value={quantity}>
      <FlatListModalWrapper onCartButtonPress={onPress} />
    </CartQuantityContext>
  );
  const { rerender } = await renderWithApp(sheet(0));
  expect(screen.queryByRole('button', { name: /Cart/ })).toBeNull();
  rerender(sheet(2));
  fireEvent.click(screen.getByRole('button', { name: 'Cart, 2' }));
  expect(onPress).toHaveBeenCalledOnce();
});
