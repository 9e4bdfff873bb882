import type { JSHandle, Page } from 'playwright-core';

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

/** Collects, from now on, the skus of the cards that render, wholly or in part and on any screen. */
export const recordRenderedSkus = (page: Page): Promise<JSHandle<Set<string>>> =>
  page.evaluateHandle(() => {
    const PERFORMED_WORK = 1;
    const skus = new Set<string>();
    const visit = (fiber: Fiber, outerSku?: string) => {
      const sku =
        (fiber.memoizedProps?.productData as { sku: string } | undefined)?.sku ?? outerSku;
      if (sku && fiber.flags & PERFORMED_WORK) skus.add(sku);
      // React keeps the children of a subtree that it has skipped.
      if (fiber.child === fiber.alternate?.child) return;
      for (let child = fiber.child; child; child = child.sibling) visit(child, sku);
    };
    window.onReactCommit = visit;
    return skus;
  });
