import type { NavigationState, PartialState } from '@react-navigation/native';
import { WidgetTypes } from '@/state/enums/enumerations';

type LinkState = PartialState<NavigationState>;

/** A parameter that a link repeats is parsed as a list; the last value counts. */
const lastOf = (value: unknown): unknown => (Array.isArray(value) ? value.at(-1) : value);

function safeParams(routeName: string, parsed: object): object {
  const params = Object.fromEntries(
    Object.entries(parsed).map(([name, value]) => [name, lastOf(value)]),
  );
  // A navigator would open the screen of that name, without the params that the screen needs.
  delete params.screen;
  if (routeName === 'WidgetScreen') {
    // A link names a campaign and at most its widget type; only a press in the app sets the rest.
    delete params.editorialId;
    delete params.campaignTrackerArgs;
    const isKnownType = Object.values(WidgetTypes).some((type) => type === params.containerType);
    if (!isKnownType) delete params.containerType;
  }
  return params;
}

/** Anybody can write a link, so its query must not give a screen params that would crash it. */
export function withSafeParams<State extends LinkState>(state: State): State {
  const routes = state.routes.map((route) => ({
    ...route,
    ...(route.params && { params: safeParams(route.name, route.params) }),
    ...(route.state && { state: withSafeParams(route.state) }),
  }));
  return { ...state, routes };
}
