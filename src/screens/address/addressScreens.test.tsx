import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { repeatQueriesInFlight } from '@/api/client/repeatingLink';
import { announce } from '@/platform/device/announce';
import type { MapViewProps } from '@/platform/maps/mapTypes';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { setLocaleConfig } from '@/session/localeActions';
import { logOutUser } from '@/session/logOutUser';
import { syncSavedAddress } from '@/session/syncSavedAddress';
import { selectDeliveryAddress, selectHubForAppData, selectHubId } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { selectIsHubUpdated, selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { fill, press } from '@/testing/formActions';
import { renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { wait } from '@/testing/wait';
import { exampleAddress } from '../../../server/testing/customers.ts';
import { AddressScreen } from './address/AddressScreen';
import { DEFAULT_REGION } from './defaultRegion';
import { MapScreen } from './map/MapScreen';
import { SaveAddressScreen } from './saveAddress/SaveAddressScreen';

vi.mock(import('@/platform/device/announce'));
/** The map needs layout, so the tests report its camera themselves. */
const map = vi.hoisted(() => ({ props: undefined as MapViewProps | undefined }));
vi.mock('@/platform/maps/MapView', () => ({
  MapView: (props: MapViewProps) => void (map.props = props),
}));

const AUGUSTA = { latitude: -23.5563, longitude: -46.6582 };
const PAULISTA = { latitude: -23.5655, longitude: -46.652 };
const ILHABELA = { latitude: -23.8137, longitude: -45.3704 };
const GUARULHOS = { latitude: -23.4668, longitude: -46.5318 };
const ORIZABA = { latitude: 19.418, longitude: -99.16 };
const SAO_PAULO_HUB = 'hub-br-sao-paulo';
const FAILED = 'Something went wrong, please try again.';
const MILK = { milk: [{}] };

beforeEach(() => {
  localStorage.setItem('phone.permission.location', '"blocked"');
  vi.mocked(announce).mockClear();
});

/** Opens the address screen; a customer holds the first of their saved addresses. */
async function open(customer?: string, productsMap = {}) {
  const server = connectServer();
  const localeConfig = { locale: 'en-US', languageCode: 'en' };
  const store = createStore({ session: { localeConfig }, cart: { productsMap } });
  const person = customer ? await signIn(server.world, store, customer) : undefined;
  if (person) {
    const deliveryAddress = structuredClone(person.addresses[0]);
    store.dispatch(updateHubState({ hubId: SAO_PAULO_HUB, deliveryAddress }));
  }
  const screens = { AddressScreen, MapScreen, SaveAddressScreen, BottomTabNavigator: () => null };
  const app = await renderWithApp(<></>, { store, screens });
  act(() => navigationRef.navigate('AddressScreen', { isBackButtonDisabled: !person }));
  return { ...server, ...app, person, held: () => selectDeliveryAddress(store.getState()) };
}

const route = () => navigationRef.getCurrentRoute()?.name;
const expectRoute = (name: string) => waitFor(() => expect(route()).toBe(name));

async function pick(text: string, suggestion: RegExp) {
  const input = screen.getByTestId('search-bar-input');
  fireEvent.change(input, { target: { value: text } });
  fireEvent.keyDown(input, { key: 'Enter' });
  await press(suggestion);
}

const movePin = (center = map.props?.camera.center ?? AUGUSTA) =>
  act(async () => {
    map.props?.onTouchStart();
    map.props?.onCameraSettled({ center, zoom: 19 });
  });
const expectField = (text: string) =>
  waitFor(() => {
    expect(screen.getByTestId<HTMLInputElement>('input-address').value).toContain(text);
  });

const typeApartment = (value: string) =>
  fireEvent.change(screen.getByTestId('address-complement'), { target: { value } });

async function saveWithoutApartment() {
  await expectRoute('SaveAddressScreen');
  typeApartment('12');
  fireEvent.click(screen.getByRole('checkbox'));
  await press('Save and Continue');
  await expectRoute('BottomTabNavigator');
}

async function enterNewAddress() {
  await pick('Rua Augusta 900', /^Rua Augusta, 900/);
  await expectRoute('SaveAddressScreen');
  typeApartment('7');
}

async function editSaved(label: string) {
  await press(`Options for ${label}`);
  await press('Edit');
  await press('Confirm Location');
  await expectRoute('SaveAddressScreen');
  typeApartment('7');
}

/** The calls of these analytics operations from now on, in order. */
function recordEvents(...names: Extract<keyof typeof AnalyticsService, `track${string}`>[]) {
  const events: unknown[][] = [];
  for (const name of names) {
    const record = (...attributes: unknown[]) => void events.push([name, ...attributes]);
    vi.spyOn(AnalyticsService, name).mockImplementation(record as never);
  }
  return events;
}

function fakeTimeouts() {
  vi.useFakeTimers({
    shouldAdvanceTime: true,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  onTestFinished(() => void vi.useRealTimers());
}

const failure = () => Response.json({ errors: [{ message: 'Down' }] });

describe('a search', () => {
  test("for a complete address skips the map, and a guest's is not sent", async () => {
    const { held, openRoutes, variablesOf } = await open();
    const events = recordEvents(
      'trackLocationConfirmed',
      'trackAddressWithNoComplementClicked',
      'trackSaveAddressClicked',
    );
    await pick('augusta 1500', /^Rua Augusta, 1500/);
    await saveWithoutApartment();
    expect(events).toMatchObject([
      ['trackLocationConfirmed', { Status: 'Success - Switching Hubs', Street: '1500' }],
      ['trackAddressWithNoComplementClicked'],
      ['trackSaveAddressClicked', { 'Address Label': 'Home' }],
    ]);
    expect(openRoutes()).toEqual(['BottomTabNavigator']);
    expect(held()).toMatchObject({ street: '1500', aptNumber: '', labelId: '001', lat: -23.5563 });
    expect(variablesOf('AddUserAddress')).toEqual([]);
  });

  test('that fails says so, and is sent again when submitted again', async () => {
    const { control } = await open();
    control('add-fault', { kind: 'http-500', operation: '/maps' });
    const input = screen.getByTestId('search-bar-input');
    fireEvent.change(input, { target: { value: 'augusta 1500' } });
    await screen.findByText(FAILED);

    fireEvent.keyDown(input, { key: 'Enter' });
    await screen.findByRole('button', { name: /^Rua Augusta, 1500/ });
    expect(screen.queryByText(FAILED)).toBeNull();
  });

  test('that failed in a tunnel is sent again once the network is back', async () => {
    const { control } = await open();
    control('set-network', { isOnline: false });
    fireEvent.change(screen.getByTestId('search-bar-input'), { target: { value: 'augusta 1500' } });
    await screen.findByText(FAILED);
    control('set-network', { isOnline: true });
    act(() => repeatQueriesInFlight());
    await screen.findByRole('button', { name: /^Rua Augusta, 1500/ });
  });

  test('leads to the place that is pressed, though newer ones arrive meanwhile', async () => {
    await open();
    const input = screen.getByTestId('search-bar-input');
    const search = (value: string) => {
      fireEvent.change(input, { target: { value } });
      fireEvent.keyDown(input, { key: 'Enter' });
    };
    search('augusta 1500');
    const place = await screen.findByRole('button', { name: /^Rua Augusta, 1500/ });
    fakeTimeouts();
    fireEvent.mouseDown(place);
    search('paulista');
    await wait(1000);
    fireEvent.mouseUp(place);
    expect(place.isConnected).toBe(true);
    fireEvent.click(place);
    await expectRoute('SaveAddressScreen');
  });

  test('that finds nothing leads to the map', async () => {
    await open();
    await pick('zzzzzz', /^Search on map/);
    await waitFor(() => expect(route()).toBe('MapScreen'));
  });

  test('whose hub lookup fails says so on the map, where the address can be confirmed', async () => {
    const { intercept, store } = await open('Ana', MILK);
    const hubChanges = selectIsHubUpdated(store.getState());
    const response = Promise.withResolvers<Response>();
    // Only once: the map looks the hub up again.
    const restore = intercept('hubDataByCoordinatesFromHubConfig', () => {
      restore();
      return response.promise;
    });
    await pick('augusta 1500', /^Rua Augusta, 1500/);
    screen.getByLabelText('Loading');
    response.resolve(failure());
    await expectRoute('MapScreen');
    screen.getByText(/Something went wrong/);

    await expectField('Rua Augusta, 1500');
    await press('Confirm Location');
    await expectRoute('SaveAddressScreen');
    expect(selectIsHubUpdated(store.getState())).toBe(hubChanges);
  });

  test('without a number is rejected on the map, and requests no hub data', async () => {
    const { variablesOf } = await open();
    await pick('paulista', /^Avenida Paulista -/);
    await press('Confirm Location');
    expect(screen.getByRole('alert').textContent).toContain('street name and number');
    expect(variablesOf('hubDataByCoordinatesFromHubConfig')).toHaveLength(1);
  });

  test('with only a plus code is accepted where the hub allows that', async () => {
    const { held } = await open();
    await pick('parque de las jacarandas', /^Parque de las/);
    await press('Confirm Location');
    await saveWithoutApartment();
    expect(held().route).toMatch(/^76F\w{5}\+\w\w$/);
  });
});

describe('the map', () => {
  test.each([
    ['the delivery address', 'Ana', { latitude: -23.5629, longitude: -46.669 }],
    ['São Paulo', undefined, DEFAULT_REGION],
  ])(
    'starts at %s without a position, offers no address there, and leads to the settings',
    async (_case, customer, center) => {
      const { variablesOf } = await open(customer);
      await press('Use My Location');
      await screen.findByRole('dialog', { name: 'Location Services' });
      expect(map.props?.camera.center).toEqual(center);
      await act(async () => map.props?.onCameraSettled({ center, zoom: 19 }));
      expect(variablesOf('hubByCoordinatesFromHubConfig')).toEqual([]);
      expect(screen.getByTestId('confirm-location').getAttribute('aria-disabled')).toBe('true');

      await press('Maybe later');
      await movePin(PAULISTA);
      await expectField('Avenida Paulista');
      expect(screen.queryByRole('dialog')).toBeNull();
    },
  );

  test('refuses a point outside every area, and recovers inside', async () => {
    await open();
    const events = recordEvents(
      'trackPinDropped',
      'trackLocationSet',
      'trackOutOfDeliveryAreaViewed',
    );
    await press('Use My Location');
    await movePin(ILHABELA);
    await expectField('Please try a different address!');
    expect(screen.getByTestId('confirm-location').getAttribute('aria-disabled')).toBe('true');

    await movePin(AUGUSTA);
    await expectField('Rua Augusta, 1500');
    expect(screen.queryByText(/outside of our delivery area/)).toBeNull();
    expect(events).toMatchObject([
      ['trackPinDropped', { Status: 'Outside Delivery Area', PinLatitude: ILHABELA.latitude }],
      ['trackLocationSet', { Status: 'Failure', Longitude: ILHABELA.longitude }],
      ['trackOutOfDeliveryAreaViewed', { Latitude: ILHABELA.latitude }],
      ['trackPinDropped', { Status: 'Inside Delivery Area', PinLongitude: AUGUSTA.longitude }],
      ['trackLocationSet', { Status: 'Success', Latitude: AUGUSTA.latitude }],
    ]);
  });

  test('keeps a mistyped address for its correction, also outside every area', async () => {
    await open();
    await press('Use My Location');
    await movePin(ILHABELA);
    await expectField('Please try a different address!');
    const field = screen.getByTestId('input-address');
    const enter = (value: string) =>
      act(async () => {
        fireEvent.focus(field);
        fireEvent.change(field, { target: { value } });
        fireEvent.blur(field);
      });
    await enter('Rua Aaugusta 1500');
    await screen.findByText(/contains a street name and number/);
    fireEvent.focus(field);
    await expectField('Rua Aaugusta 1500');
    await enter('Rua Augusta 1500');
    await expectField('Rua Augusta, 1500 - ');
  });

  test('takes a SuperTovu customer to an address that Tovu alone serves', async () => {
    const { store, held } = await open();
    store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
    await press('Use My Location');
    await movePin(GUARULHOS);
    await expectField('Rua Dom Pedro II, 230');
    expect(screen.queryByText(/outside of our delivery area/)).toBeNull();
    await press('Confirm Location');
    await saveWithoutApartment();
    expect(held().street).toBe('230');
    expect(store.getState()).toMatchObject({
      hub: { hubId: SAO_PAULO_HUB, currentAssortment: 'CORE' },
      session: { showSuperTovuUnavailableModal: true },
    });
  });

  test.each([
    'hubByCoordinatesFromHubConfig',
    'hubDataByCoordinatesFromHubConfig',
    '/maps/api/geocode',
  ])(
    'reports a failed %s for five seconds, stops loading, and works again once the pin moves',
    async (operation) => {
      const { control, world } = await open();
      const kind = operation.startsWith('/') ? 'http-500' : 'graphql-error';
      control('add-fault', { kind, operation, count: 10 });
      await press('Use My Location');
      fakeTimeouts();
      await movePin(PAULISTA);
      if (operation.startsWith('hubData')) await press('Confirm Location');
      await screen.findByText(/Something went wrong/);
      await wait(5000);
      expect(screen.queryByText(/Something went wrong/)).toBeNull();
      expect(route()).toBe('MapScreen');
      expect(screen.getByTestId('confirm-location').getAttribute('aria-busy')).not.toBe('true');

      world.faults = [];
      await movePin(AUGUSTA);
      await expectField('Rua Augusta, 1500');
      await press('Confirm Location');
      await expectRoute('SaveAddressScreen');
    },
  );

  test.each([
    ['another hub and a filled cart', 'hub-br-closed', MILK, 1, 'Success - Switching Hubs'],
    ['another hub and an empty cart', 'hub-br-closed', {}, 0, 'Success - Switching Hubs'],
    ['the same hub and a filled cart', SAO_PAULO_HUB, MILK, 0, 'Success'],
  ])('confirms with %s', async (_case, hubId, cart, hubChanges, Status) => {
    const { store, held } = await open('Ana', cart);
    act(() => void store.dispatch(updateHubState({ hubId })));
    await press('Use My Location');
    await movePin(PAULISTA);
    await expectField('Avenida Paulista');
    const changesBefore = selectIsHubUpdated(store.getState());
    const events = recordEvents('trackLocationConfirmed');
    await press('Confirm Location');
    await expectRoute('SaveAddressScreen');

    expect(selectIsHubUpdated(store.getState()) - changesBefore).toBe(hubChanges);
    // The event carries the address that was in force before the confirmation.
    expect(events).toMatchObject([
      ['trackLocationConfirmed', { Status, ShopShub: SAO_PAULO_HUB, Latitude: held().lat }],
    ]);
  });

  test.each([
    ['at a press', () => press('Try Again')],
    ['once the network is back', async () => act(() => repeatQueriesInFlight())],
  ])('looks a failed address up again %s', async (_, askAgain) => {
    const { control } = await open();
    control('add-fault', { kind: 'http-500', operation: '/maps/api/geocode' });
    await press('Use My Location');
    await movePin(AUGUSTA);
    await screen.findByRole('button', { name: 'Try Again' });
    await askAgain();
    await expectField('Rua Augusta, 1500');
    expect(screen.queryByRole('button', { name: 'Try Again' })).toBeNull();
    await press('Confirm Location');
    await expectRoute('SaveAddressScreen');
  });

  test('asks for the address when the position is refused, and says the one that it finds', async () => {
    await open();
    await press('Use My Location');
    await screen.findByText('Location Services');
    const field = screen.getByTestId('input-address');
    expect(field.getAttribute('placeholder')).toBe('Type your Address');
    expect(announce).not.toHaveBeenCalled();
    await movePin(AUGUSTA);
    await waitFor(() =>
      expect(announce).toHaveBeenCalledWith(expect.stringContaining('Rua Augusta, 1500')),
    );
  });

  test('reports a failed search', async () => {
    const { control } = await open();
    await press('Use My Location');
    control('add-fault', { kind: 'http-500', operation: '/maps/v1' });
    const field = screen.getByTestId('input-address');
    act(() => field.focus());
    fireEvent.change(field, { target: { value: 'augusta 1500' } });
    expect(await screen.findByText(/Something went wrong/)).toBeTruthy();
  });

  test('lets an edit be confirmed without moving the pin after its hub lookup failed', async () => {
    const { intercept } = await open('Ana');
    intercept('hubByCoordinatesFromHubConfig', failure);
    await press('Options for Office');
    await press('Edit');
    await screen.findByText(/Something went wrong/);
    await press('Confirm Location');
    await expectRoute('SaveAddressScreen');
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
      googleAddress: { street: '1000' },
    });
  });

  test('keeps the moved pin of an edit after a step back from the details', async () => {
    const { held, person } = await open('Ana');
    await press('Options for Office');
    await press('Edit');
    await expectField('Avenida Paulista, 1000');
    await movePin(AUGUSTA);
    await expectField('Rua Augusta, 1500');
    await press('Confirm Location');
    await expectRoute('SaveAddressScreen');
    act(() => navigationRef.goBack());
    expect(map.props?.camera.center).toEqual(AUGUSTA);

    await press('Confirm Location');
    await press('Save and Continue');
    await expectRoute('BottomTabNavigator');
    const edited = { id: 'address-ana-office', route: 'Rua Augusta', aptNumber: '12º andar' };
    expect(held()).toMatchObject(edited);
    expect(person?.addresses).toMatchObject([{ isActive: false }, { ...edited, isActive: true }]);
  });

  test.each([
    ['an empty cart', {}, /being logged out of this store\./],
    ['a filled cart', MILK, /and your cart will be cleared/],
  ])(
    'signs a customer with %s out in another country, then goes on',
    async (_case, cart, notice) => {
      const { store } = await open('Ana', cart);
      store.dispatch(updateFeatureFlags({ SAVE_ADDRESS_2_8: { isEnabled: false } }));
      await press('Use My Location');
      await movePin(ORIZABA);
      fakeTimeouts();
      await press('Confirm Location');
      await screen.findByText(notice);
      expect(store.getState().cart.productsMap).toEqual({});
      expect(selectIsLoggedIn(store.getState())).toBe(false);
      expect(route()).toBe('MapScreen');

      await wait(5000);
      expect(route()).toBe('BottomTabNavigator');
      expect(selectHubId(store.getState())).toBe('hub-mx-ciudad-de-mexico');
    },
  );

  test('that has signed a customer out no longer offers to delete the address', async () => {
    await open('Ana');
    await press('Options for Office');
    await press('Edit');
    await movePin(PAULISTA);
    await press('Confirm Location');
    await expectRoute('SaveAddressScreen');
    screen.getByRole('button', { name: 'Delete Address' });
    act(() => navigationRef.goBack());
    await movePin(ORIZABA);
    await expectField('Orizaba');
    fakeTimeouts();
    await press('Confirm Location');
    await wait(5000);
    await expectRoute('SaveAddressScreen');
    expect(screen.queryByRole('button', { name: 'Delete Address' })).toBeNull();
  });
});

describe('saved addresses', () => {
  test('a chosen one becomes the active one, with a single edit', async () => {
    const { held, variablesOf } = await open('Ana');
    const events = recordEvents('trackSelectAddress', 'trackLocationConfirmed');
    await press(/^Office/);
    await expectRoute('BottomTabNavigator');
    expect(events).toMatchObject([
      ['trackSelectAddress'],
      ['trackLocationConfirmed', { Status: 'Success', Id: 'address-ana-office', LabelId: '002' }],
    ]);
    expect(held().id).toBe('address-ana-office');
    expect(variablesOf('EditUserAddress')).toEqual([
      { address: { id: held().id, isActive: true } },
    ]);
  });

  test('a list that failed to load is requested again until it arrives', async () => {
    const { control, variablesOf } = await open('Ana');
    await screen.findByText('Office');
    act(() => navigationRef.goBack());
    control('add-fault', { kind: 'graphql-error', operation: 'Addresses', count: 2 });
    fakeTimeouts();
    await act(async () => navigationRef.navigate('AddressScreen'));
    for (let second = 0; second < 30; second++) await wait(1000);
    screen.getByText('Office');
    expect(variablesOf('Addresses')).toHaveLength(4);
  });

  test('that are not known yet, or cannot be loaded, are not taken for none', async () => {
    const { control } = await open('Ana');
    await screen.findByText('Office');
    act(() => navigationRef.goBack());
    control('add-fault', { kind: 'graphql-error', operation: 'Addresses' });
    act(() => navigationRef.navigate('AddressScreen'));
    await screen.findByRole('progressbar');
    await screen.findByText("We couldn't load your saved addresses");
    await press('Try Again');
    await screen.findByText('Office');
    expect(screen.queryByText(/saved addresses/)).toBeNull();
  });

  test('a choice whose hub lookup fails says so, and keeps the address', async () => {
    const { held, intercept } = await open('Ana');
    const response = Promise.withResolvers<Response>();
    intercept('hubDataByCoordinatesFromHubConfig', () => response.promise);
    await press(/^Office/);
    within(screen.getByRole('button', { name: /^Office/ })).getByLabelText('Loading');
    response.resolve(failure());
    await screen.findByText(FAILED);
    expect(screen.queryByLabelText('Loading')).toBeNull();
    expect(held().id).toBe('address-ana-home');
  });

  test('at the limit nothing can be added, and one outside every area cannot be chosen', async () => {
    const { held } = await open('Renata');
    const events = recordEvents('trackLocationSet', 'trackUseCurrentLocationClicked');
    await press(/Rua da Praia/);
    await screen.findByText(/outside our delivery area/);
    await press('Use My Location');
    screen.getByText(/only save up to 10 addresses/);
    expect([route(), held().id]).toEqual(['AddressScreen', 'address-renata-1']);
    expect(events).toMatchObject([
      ['trackLocationSet', { Status: 'Failure' }],
      ['trackUseCurrentLocationClicked', { 'User Exceeded Max Address Limit': true }],
    ]);
  });

  test('a notice shown once more stays for its whole time again', async () => {
    await open('Renata');
    fakeTimeouts();
    await press(/Rua da Praia/);
    await screen.findByText(/outside our delivery area/);
    await wait(2000);
    await press(/Rua da Praia/);
    await wait(2000);
    expect(screen.queryByText(/outside our delivery area/)).toBeTruthy();
  });

  /** Ana's new address with apartment 7, after a first save that met the fault. */
  async function failToSave(kind: string) {
    const app = await open('Ana');
    app.control('add-fault', { kind, operation: 'AddUserAddress' });
    await enterNewAddress();
    await press('Save and Continue');
    await screen.findByText(FAILED);
    return app;
  }

  test.each([
    ['drop-before', '7'],
    ['drop-after', '7'],
    ['drop-after', '8'],
  ])('after %s, a second save with apartment %s leaves one copy', async (kind, aptNumber) => {
    const { held, person } = await failToSave(kind);
    typeApartment(aptNumber);
    await fill('Delivery Instructions (Optional)', 'Ring twice');
    await press('Save and Continue');
    await expectRoute('BottomTabNavigator');
    const typed = { aptNumber, deliveryInstructions: 'Ring twice' };
    expect(person?.addresses.slice(2)).toMatchObject([{ id: held().id, ...typed, isActive: true }]);
    expect(held()).toMatchObject({ route: 'Rua Augusta', street: '900', ...typed });
  });

  async function enterHomeAgain(label = 'Home', instructions = '') {
    await pick('oscar freire 900', /^Rua Oscar Freire, 900/);
    await expectRoute('SaveAddressScreen');
    typeApartment('42');
    await fill('Delivery Instructions (Optional)', instructions);
    fireEvent.click(screen.getByRole('radio', { name: label }));
    await press('Save and Continue');
  }

  test('a flat that is entered once more stays one address, with its instructions', async () => {
    const { held, person } = await open('Ana');
    Object.assign(person?.addresses[0] ?? {}, { deliveryInstructions: 'Blue gate' });
    await enterHomeAgain('Home', ' ');
    await expectRoute('BottomTabNavigator');
    expect(person?.addresses).toHaveLength(2);
    expect(held()).toMatchObject({ id: 'address-ana-home', deliveryInstructions: 'Blue gate' });
  });

  test.each(['drop-before', 'drop-after'])(
    'the same flat with another label is one more address, also after %s',
    async (kind) => {
      const { control, held, person } = await open('Ana');
      control('add-fault', { kind, operation: 'AddUserAddress' });
      await enterHomeAgain('Other');
      await screen.findByText(FAILED);
      await press('Save and Continue');
      await expectRoute('BottomTabNavigator');
      expect(person?.addresses).toMatchObject([
        { labelId: '001', deliveryInstructions: 'Deixar na portaria' },
        { labelId: '002' },
        { id: held().id, labelId: '999', deliveryInstructions: '' },
      ]);
    },
  );

  test('a flat that has no instructions does not get those of the next tower', async () => {
    const { held, person } = await open('Ana');
    const [own] = person?.addresses ?? [];
    if (own) {
      Object.assign(own, { labelId: '999', deliveryInstructions: '' });
      const tower = { labelId: '001', deliveryInstructions: 'Tower B', isActive: false };
      person?.addresses.push({ ...own, ...tower, id: 'tower-b' });
    }
    await enterHomeAgain();
    await expectRoute('BottomTabNavigator');
    expect(held()).toMatchObject({ aptNumber: '42', deliveryInstructions: '' });
    expect(person?.addresses[2]).toMatchObject({ id: 'tower-b', isActive: false });
  });

  test.each([
    ['fails', failure],
    ['gets no response', () => new Promise<Response>(() => {})],
  ])(
    'a new one is added all the same when the request for the others %s',
    async (_case, respond) => {
      const { held, intercept, person } = await open('Ana');
      await screen.findByText('Office');
      intercept('Addresses', respond);
      fakeTimeouts();
      await enterHomeAgain();
      await wait(3000);
      await expectRoute('BottomTabNavigator');
      expect(person?.addresses).toHaveLength(3);
      expect(held()).toMatchObject({ id: person?.addresses[2]?.id, aptNumber: '42' });
    },
  );

  test('an address that a failed save did not add is not overwritten by the next one', async () => {
    const { control, intercept, person } = await open('Ana');
    await screen.findByText('Office');
    const undo = intercept('Addresses', failure);
    control('add-fault', { kind: 'drop-before', operation: 'AddUserAddress' });
    await enterHomeAgain();
    await screen.findByText(FAILED);
    undo();
    typeApartment('43');
    await press('Save and Continue');
    await expectRoute('BottomTabNavigator');
    expect(person?.addresses.map(({ aptNumber }) => aptNumber)).toEqual(['42', '12º andar', '43']);
  });

  test('a place that lacks only its details is completed without waiting for the account', async () => {
    const { control, held, store, person } = await open('Ana');
    const { lat, lng, formattedAddress } = exampleAddress('São Paulo');
    const googleAddress = { lat, lng, formattedAddress };
    act(() => void store.dispatch(updateHubState({ deliveryAddress: googleAddress })));
    control('add-fault', { kind: 'graphql-error', operation: 'Addresses' });
    act(() => navigationRef.navigate('SaveAddressScreen', { googleAddress }));
    typeApartment('7');
    await press('Save and Continue');
    expect(route()).toBe('AddressScreen');
    expect(held()).toMatchObject({ ...googleAddress, aptNumber: '7' });

    await act(() => store.dispatch(syncSavedAddress()));
    expect(person?.addresses[2]).toMatchObject({ id: held().id, aptNumber: '7' });
  });

  test('a save that seemed to fail leaves the phone and the account with one address', async () => {
    const { held, person } = await failToSave('drop-after');
    const active = () => person?.addresses.filter(({ isActive }) => isActive);
    await waitFor(() => expect(active()).toMatchObject([{ id: held().id }]));
    expect(held().id).toBe('address-ana-home');
  });

  test('a second save fails while it cannot be known whether the first one arrived', async () => {
    const { intercept, person } = await failToSave('drop-after');
    await press('Close');
    await waitFor(() => expect(screen.queryByText(FAILED)).toBeNull());
    intercept('Addresses', failure);
    await press('Save and Continue');
    await screen.findByText(FAILED);
    expect(person?.addresses).toHaveLength(3);
  });

  async function deleteOffice() {
    await press('Options for Office');
    await press('Delete');
    await screen.findByText('Do you want to delete the address Avenida Paulista 1000, 12º andar?');
    await act(async () => void fireEvent.click(screen.getByTestId('right-modal-btn')));
  }

  test('a deletion whose response was lost counts as done', async () => {
    const { control } = await open('Ana');
    control('add-fault', { kind: 'drop-after', operation: 'DeleteUserAddress' });
    await deleteOffice();
    await screen.findByText('Address removed successfully');
    await waitFor(() => expect(screen.queryByText('Office')).toBeNull());
  });

  test.each([
    ['an error', failure],
    ['a refusal', () => Response.json({ data: { deleteUserAddress: { status: 'FAILURE' } } })],
  ])('a deletion reports %s, and then its success', async (_case, respond) => {
    const { intercept } = await open('Ana');
    const undo = intercept('DeleteUserAddress', respond);
    await deleteOffice();
    await screen.findByText(/could not be deleted/);
    await waitFor(() => expect(screen.queryByTestId('right-modal-btn')).toBeNull());

    undo();
    await deleteOffice();
    await screen.findByText('Address removed successfully');
    await waitFor(() => expect(screen.queryByText('Office')).toBeNull());
  });

  test('the ways from the list report themselves, and each return to it is a view', async () => {
    const events = recordEvents(
      'trackSelectAddressScreenViewed',
      'trackUseCurrentLocationClicked',
      'trackMapScreenViewed',
      'trackEditAddressClicked',
      'trackDeleteAddressClicked',
    );
    const leaveMap = async () => {
      await waitFor(() => expect(events.at(-1)).toEqual(['trackMapScreenViewed']));
      act(() => navigationRef.goBack());
    };
    const { store } = await open('Ana');
    await press('Use My Location');
    await leaveMap();
    await press('Options for Home');
    await press('Edit');
    await leaveMap();

    // The label is reported in English, whatever the customer's language.
    const portuguese = { locale: 'pt-BR', languageCode: 'pt' };
    act(() => void store.dispatch(setLocaleConfig.fulfilled(portuguese, '', portuguese)));
    await press(/Trabalho$/);
    await press(/^(Delete|Excluir)$/);
    expect(events).toEqual([
      ['trackSelectAddressScreenViewed'],
      ['trackUseCurrentLocationClicked', { 'User Exceeded Max Address Limit': false }],
      ['trackMapScreenViewed'],
      ['trackSelectAddressScreenViewed'],
      ['trackEditAddressClicked', { 'Address Label': 'Home' }],
      ['trackMapScreenViewed'],
      ['trackSelectAddressScreenViewed'],
      ['trackDeleteAddressClicked', { 'Address Label': 'Office' }],
    ]);
  });

  test('a customer who is recognised only after the start gets the active one', async () => {
    const { world, store, held, openRoutes } = await open();
    await act(() => signIn(world, store));
    await expectRoute('BottomTabNavigator');
    expect(openRoutes()).toEqual(['BottomTabNavigator']);
    expect(held().id).toBe('address-ana-home');
  });
});

describe('a response after the customer has left', () => {
  type App = Awaited<ReturnType<typeof open>>;

  /** Presses a button, and lets the response arrive only after `leave`. */
  async function leaveDuring(
    app: App,
    operation: string,
    button: string | RegExp,
    leave: (app: App) => Promise<unknown>,
  ) {
    const isSent = Promise.withResolvers<void>();
    const hasLeft = Promise.withResolvers<void>();
    const undo = app.intercept(operation, async (_operation, forward) => {
      undo();
      const response = await forward();
      isSent.resolve();
      await hasLeft.promise;
      return response;
    });
    await press(button);
    await isSent.promise;
    await leave(app);
    const phone = () => ({ route: route(), ...selectHubForAppData(app.store.getState()) });
    const phoneBefore = phone();
    hasLeft.resolve();
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
    return { phone: phone(), phoneBefore };
  }

  const goBack = async () => act(() => navigationRef.goBack());
  const openHome = async () => act(() => navigationRef.navigate('BottomTabNavigator'));
  const signOut = async () => act(logOutUser);
  const signInBruno = async (app: App) => {
    await signOut();
    await act(() => signIn(app.world, app.store, 'Bruno'));
  };
  const chooseOffice = async () => {
    act(() => navigationRef.navigate('AddressScreen'));
    await press('Cancel');
    await press(/^Office/);
    await expectRoute('BottomTabNavigator');
  };
  const switchToPlus = async ({ store }: App) => {
    await goBack();
    const assortmentType = AssortmentType.Plus;
    act(() => void store.dispatch(updateCurrentAssortment({ assortmentType })));
    await waitFor(() => expect(selectHubId(store.getState())).toBe(`${SAO_PAULO_HUB}-plus`));
  };

  const choose = { operation: 'hubDataByCoordinatesFromHubConfig', button: /^Office/ };
  const add = { operation: 'AddUserAddress', button: 'Save and Continue', open: enterNewAddress };
  const edit = {
    operation: 'EditUserAddress',
    button: 'Save and Continue',
    open: () => editSaved('Office'),
  };
  const confirmAbroad = {
    operation: 'hubDataByCoordinatesFromHubConfig',
    button: 'Confirm Location',
    open: async () => {
      await press('Use My Location');
      await movePin(ORIZABA);
      await expectField('Orizaba');
    },
  };

  interface Operation {
    operation: string;
    button: string | RegExp;
    open?: () => Promise<void>;
  }
  test.each<[string, Operation, (app: App) => Promise<unknown>]>([
    ['a choice, by going back', choose, goBack],
    ['a choice, by switching to plus', choose, switchToPlus],
    ['a new address, by going back', add, goBack],
    ['a new address, by choosing another', add, chooseOffice],
    ['a new address, by switching to plus', add, switchToPlus],
    ['a new address, by signing out', add, signOut],
    ['a new address, and another customer signs in', add, signInBruno],
    ['an edit of another address, by going back', edit, goBack],
    ['a confirmation abroad, by opening another screen', confirmAbroad, openHome],
  ])('changes nothing on the phone: %s', async (_case, { open: prepare, ...sent }, leave) => {
    const app = await open('Ana', MILK);
    await prepare?.();
    const { phone, phoneBefore } = await leaveDuring(app, sent.operation, sent.button, leave);
    expect(phone).toEqual(phoneBefore);
    expect(app.store.getState().cart.productsMap).toMatchObject(MILK);
    if (app.store.getState().user.id !== app.person?.id) return;
    // The save has made its own address the active one in the account, until the phone's is again.
    const active = app.person?.addresses.filter(({ isActive }) => isActive);
    expect(active).toMatchObject([{ id: phone.deliveryAddress.id }]);
  });

  test('still applies an edit of the address in use, which the account has now', async () => {
    const app = await open('Ana');
    await editSaved('Home');
    const { phone } = await leaveDuring(app, edit.operation, edit.button, goBack);
    expect(phone.deliveryAddress).toMatchObject({ id: 'address-ana-home', aptNumber: '7' });
    expect(app.person?.addresses[0]).toMatchObject({ aptNumber: '7', isActive: true });
  });

  test('does not let a second save add the address twice', async () => {
    const app = await open('Ana');
    await enterNewAddress();
    const cover = async () => act(() => navigationRef.navigate('MapScreen', {}));
    await leaveDuring(app, add.operation, add.button, cover);
    await goBack();
    await press(add.button);
    await expectRoute('BottomTabNavigator');
    expect(app.person?.addresses.slice(2)).toMatchObject([{ aptNumber: '7', isActive: true }]);
    expect(app.held().id).toBe(app.person?.addresses[2]?.id);
  });
});
