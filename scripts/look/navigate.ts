import type { Page } from 'playwright-core';
import type { RootStackParamList } from '../../src/navigation/routes.ts';

/** A node of React's own tree. */
interface Fiber {
  return: Fiber | null;
  memoizedProps?: { value?: { navigate?: (...route: unknown[]) => void } };
}

/**
 * Opens a route as the app's screens do. The built app exports no navigation, but React's tree leads
 * from the tab bar up to the context that provides it.
 */
export const navigate = <Name extends keyof RootStackParamList>(
  page: Page,
  name: Name,
  params?: RootStackParamList[Name],
): Promise<void> =>
  page.evaluate(
    (route) => {
      const tabBar: Record<string, Fiber> = Object(document.querySelector('[role=tablist]'));
      const key = Object.keys(tabBar).find((name) => name.startsWith('__reactFiber$'));
      let fiber = tabBar[key ?? ''] ?? null;
      while (fiber && !fiber.memoizedProps?.value?.navigate) fiber = fiber.return;
      if (!fiber) throw new Error('No navigation was found above the tab bar');
      fiber.memoizedProps?.value?.navigate?.(...route);
    },
    [name, params],
  );
