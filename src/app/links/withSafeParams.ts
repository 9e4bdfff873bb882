import type { NavigationState, PartialState } from '@react-navigation/native';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';

type LinkState = PartialState<NavigationState>;

/** A parameter that a link repeats is parsed as a list; the last value counts. */
const lastOf = (value: unknown): unknown => (Array.isArray(value) ? value.at(-1) : value);

/**
 * Any other param is for the app itself to set: `redirectActionType` creates an order, and `screen`
 * opens a screen without the params that it needs.
 */
const LINK_PARAMS = ['id', 'categoryId', 'initialUrl', 'redirected', 'redirectResult'];

const isAllowed = (name: string, value: unknown) =>
  name === 'containerType'
    ? Object.values(WidgetTypes).some((type) => type === value)
    : LINK_PARAMS.includes(name);

const safeParams = (parsed: object): object =>
  Object.fromEntries(
    Object.entries(parsed)
      .map(([name, value]) => [name, lastOf(value)] as const)
      .filter(([name, value]) => isAllowed(name, value)),
  );

/** Anybody can write a link, so its screens get only the params that are meant for links. */
export function withSafeParams<State extends LinkState>(state: State): State {
  const routes = state.routes.map((route) => ({
    ...route,
    ...(route.params && { params: safeParams(route.params) }),
    ...(route.state && { state: withSafeParams(route.state) }),
  }));
  return { ...state, routes };
}
