import type { Device } from './Device.ts';

export const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
const ROW_HEIGHT = 48;

/** A native view as React created it; styles are flattened into `props`. */
export interface NativeView {
  tag: number;
  /** The native component, such as "RCTView". */
  name: string;
  props: Record<string, unknown>;
  children: NativeView[];
  /** React's fiber, to which the view's events go. */
  handle: object;
}

/** The native views that are mounted, and the way from them back to React. */
export class ViewTree {
  roots: NativeView[] = [];
  /** By the tags of the mounted views; empty until `parentOf` is called after a render. */
  readonly parents = new Map<number, NativeView>();
  /** Set by React when it starts. */
  eventHandler?: (handle: object, event: string, payload: object) => void;
  /** What a native component does by itself once it is created, by its name. */
  readonly behaviours = new Map<string, (view: NativeView) => void>();
  /** Called with the roots after each render. */
  onCommit?: (roots: NativeView[]) => void;
  private readonly device: Device;

  constructor(device: Device) {
    this.device = device;
  }

  commit(roots: NativeView[]): void {
    this.roots = roots;
    this.parents.clear();
    this.onCommit?.(roots);
  }

  /** Sends a native event; "topChange" calls the view's `onChange`. */
  send(view: NativeView, event: string, payload: object = {}): void {
    this.eventHandler?.(view.handle, event, { target: view.tag, ...payload });
  }

  sendLater(view: NativeView, event: string, payload: object = {}, delayMs = 0): void {
    this.device.timers.setTimeout(() => this.send(view, event, payload), delayMs);
  }

  parentOf({ tag }: NativeView): NativeView | undefined {
    if (this.parents.size === 0) addParents(this.roots, this.parents);
    return this.parents.get(tag);
  }

  /** The view and its ancestors, from the inside out. */
  pathOf(view: NativeView): NativeView[] {
    const parent = this.parentOf(view);
    return parent ? [view, ...this.pathOf(parent)] : [view];
  }
}

function addParents(views: NativeView[], parents: Map<number, NativeView>): void {
  for (const view of views) {
    for (const child of view.children) parents.set(child.tag, view);
    addParents(view.children, parents);
  }
}

/** There is no layout: a view has the size in its style, or fills the screen, or is one row. */
export function frameOf({ name, props }: NativeView) {
  const fillsScreen = Boolean(props.flex) || name.endsWith('ScrollView');
  const defaultHeight = fillsScreen ? SCREEN.height : ROW_HEIGHT;
  return {
    x: 0,
    y: 0,
    width: typeof props.width === 'number' ? props.width : SCREEN.width,
    height: typeof props.height === 'number' ? props.height : defaultHeight,
  };
}
