import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { press } from '@/testing/formActions';
import { renderWithApp } from '@/testing/renderWithApp';
import { ProductRequestScreen } from './ProductRequestScreen';

const Tab = createBottomTabNavigator();
const Blank = () => null;
const Tabs = () => (
  <Tab.Navigator
    initialRouteName="SearchScreen"
    tabBar={Blank}
    screenOptions={{ headerShown: false }}
  >
    <Tab.Screen name="HomeStack" component={Blank} />
    <Tab.Screen name="SearchScreen" component={Blank} />
  </Tab.Navigator>
);

async function openSheet(routeName = 'BottomTabNavigator', below = <Tabs />) {
  const track = vi.spyOn(AnalyticsService, 'trackProductRequestSent');
  const app = await renderWithApp(below, { routeName, screens: { ProductRequestScreen } });
  act(() => navigationRef.navigate('ProductRequestScreen'));
  const input = await screen.findByRole<HTMLTextAreaElement>('textbox');
  return {
    track,
    input,
    type: (value: string) => fireEvent.change(input, { target: { value } }),
    expectClosed: () => waitFor(() => expect(app.openRoutes()).toEqual(['ScreenBelow', routeName])),
  };
}

test('a suggestion is recorded, and the search is told to confirm it', async () => {
  const { track, type, expectClosed } = await openSheet();
  type('Oat milk');
  await press('Send suggestion');
  await expectClosed();
  expect(track.mock.calls).toEqual([[{ Request: 'Oat milk' }]]);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'SearchScreen',
    params: { showProductRequestToastConfirmation: true },
  });
});

test('it is sent also when there is no search to return to', async () => {
  const { track, type, expectClosed } = await openSheet('Elsewhere', <Blank />);
  type(' ');
  await press('Send suggestion');
  await expectClosed();
  expect(track).toHaveBeenCalledOnce();
});

test('nothing is sent after clearing, nor by closing', async () => {
  const { track, input, type, expectClosed } = await openSheet();
  type('Oat milk');
  await press('Clear');
  expect(input.value).toBe('');
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Send suggestion' }));
  type('Tofu');
  await press('Close');
  await expectClosed();
  expect(track).not.toHaveBeenCalled();
  expect(navigationRef.getCurrentRoute()?.params).toBeUndefined();
});
