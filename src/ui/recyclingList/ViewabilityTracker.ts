import { type Cell, findRange } from './gridLayout';

interface ViewToken<Item> {
  item: Item;
  key: string;
  index: number;
  isViewable: boolean;
}

/** The same shape as an entry of a `FlatList`'s `viewabilityConfigCallbackPairs`. */
export interface ViewabilityPair<Item> {
  viewabilityConfig: {
    waitForInteraction: boolean;
    itemVisiblePercentThreshold: number;
    minimumViewTime: number;
  };
  onViewableItemsChanged: (info: { changed: ViewToken<Item>[] }) => void;
}

interface Viewport<Item> {
  data: readonly Item[];
  cells: Cell[];
  top: number;
  bottom: number;
  hasInteracted: boolean;
  keyExtractor: (item: Item, index: number) => string;
}

interface Watched<Item> {
  token: ViewToken<Item>;
  /** Undefined once the item has been reported. */
  timer?: ReturnType<typeof setTimeout>;
}

/** Reports an item once it has stayed in view long enough, and again when it leaves. */
export class ViewabilityTracker<Item> {
  private readonly watched = new Map<string, Watched<Item>>();
  private readonly pair: ViewabilityPair<Item>;

  constructor(pair: ViewabilityPair<Item>) {
    this.pair = pair;
  }

  update({ data, cells, top, bottom, hasInteracted, keyExtractor }: Viewport<Item>): void {
    const { waitForInteraction, itemVisiblePercentThreshold } = this.pair.viewabilityConfig;
    if (waitForInteraction && !hasInteracted) return;

    const inView = new Set<string>();
    const { start, end } = findRange(cells, top, bottom);
    for (let index = start; index < end; index += 1) {
      const cell = cells[index] as Cell;
      const { size } = cell.layout;
      const shown = Math.min(cell.top + size, bottom) - Math.max(cell.top, top);
      if ((shown / size) * 100 < itemVisiblePercentThreshold) continue;
      const item = data[index] as Item;
      const key = keyExtractor(item, index);
      inView.add(key);
      if (!this.watched.has(key)) this.watch({ item, key, index, isViewable: true });
    }

    for (const [key, { token, timer }] of this.watched) {
      if (inView.has(key)) continue;
      this.watched.delete(key);
      if (timer) clearTimeout(timer);
      else this.pair.onViewableItemsChanged({ changed: [{ ...token, isViewable: false }] });
    }
  }

  stop(): void {
    for (const { timer } of this.watched.values()) clearTimeout(timer);
    this.watched.clear();
  }

  private watch(token: ViewToken<Item>): void {
    const timer = setTimeout(() => {
      this.watched.set(token.key, { token });
      this.pair.onViewableItemsChanged({ changed: [token] });
    }, this.pair.viewabilityConfig.minimumViewTime);
    this.watched.set(token.key, { token, timer });
  }
}
