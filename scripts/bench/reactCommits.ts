import type { Page } from 'playwright-core';

/** The part of React's internal node that its developer tools read too. */
export interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
  flags: number;
  memoizedProps: Record<string, unknown> | null;
}

declare global {
  interface Window {
    onReactCommit?: (root: Fiber) => void;
  }
}

/** Makes React call `window.onReactCommit`, through the hook of its developer tools. */
export async function reportReactCommits(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const hook = {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_id: number, root: { current: Fiber }) =>
        window.onReactCommit?.(root.current),
    };
    Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
  });
}
