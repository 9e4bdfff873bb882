import { type NavigationAction, NavigationContainer } from '@react-navigation/native';
import { act, render, renderHook } from '@testing-library/react';
import { type ComponentType, type ReactElement, type ReactNode, createContext, use } from 'react';
import { Provider } from 'react-redux';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { AppProviders } from '@/app/AppProviders';
import { createStackNavigator } from '@/navigation/createStackNavigator';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { type AppStore, type PartialState, createStore } from './createStore';

interface AppOptions {
  /** Fields that differ from each slice's initial state. */
  state?: PartialState;
  /** A store that the test has prepared, in place of `state`. */
  store?: AppStore;
  /** The route that the element is shown on, above "ScreenBelow". */
  routeName?: string;
  params?: object;
  /** Further routes of the stack. Navigating to any other route is only noted in `navigations`. */
  // oxlint-disable-next-line typescript/no-explicit-any -- each screen has its own route props
  screens?: Record<string, ComponentType<any>>;
  /** False for an element that brings its own navigation container. */
  hasStack?: boolean;
}

const Stack = createStackNavigator();
const ContentContext = createContext<ReactNode>(null);
const ScreenUnderTest = () => use(ContentContext);
const ScreenBelow = () => null;

async function createApp({
  state,
  store = createStore(state),
  routeName = 'ScreenUnderTest',
  params,
  screens = {},
  hasStack = true,
}: AppOptions) {
  const client = await createGraphqlClient();
  const navigations: { name: string; params?: object }[] = [];
  const noteNavigation = ({ payload }: NavigationAction) => {
    if (!payload || !('name' in payload)) return;
    const { name, params } = payload as (typeof navigations)[number];
    navigations.push({ name, params });
  };

  const inStack = (children: ReactNode) => (
    <ContentContext value={children}>
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: [{ name: 'ScreenBelow' }, { name: routeName, params }] }}
        onUnhandledAction={noteNavigation}
      >
        <Stack.Navigator screenOptions={defaultScreenOptions}>
          {Object.entries({ ScreenBelow, [routeName]: ScreenUnderTest, ...screens }).map(
            ([name, component]) => (
              <Stack.Screen key={name} name={name} component={component} />
            ),
          )}
        </Stack.Navigator>
      </NavigationContainer>
    </ContentContext>
  );
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <AppProviders client={client}>{hasStack ? inStack(children) : children}</AppProviders>
    </Provider>
  );
  const openRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
  return { wrapper, store, client, navigations, openRoutes };
}

/** Lets the updates run that the first effects have queued. */
const settle = () => act(async () => {});

/** Renders an element as a screen of the app: real providers, a new store and a stack. */
export async function renderWithApp(element: ReactElement, options: AppOptions = {}) {
  const { wrapper, ...app } = await createApp(options);
  const rendered = render(element, { wrapper });
  await settle();
  return { ...rendered, ...app };
}

/** `renderWithApp` for a hook. */
export async function renderHookWithApp<Result, Props>(
  hook: (props: Props) => Result,
  { initialProps, ...options }: AppOptions & { initialProps?: Props } = {},
) {
  const { wrapper, ...app } = await createApp(options);
  const rendered = renderHook(hook, { wrapper, initialProps });
  await settle();
  return { ...rendered, ...app };
}
