import type { Device } from '../../runtime/Device.ts';
import { type NativeView, frameOf } from '../../runtime/ViewTree.ts';

type Props = NativeView['props'];
type OnMeasured = (...box: number[]) => void;

const boxOf = (view: NativeView) => Object.values(frameOf(view));

const measuring = {
  getBoundingClientRect: boxOf,
  measure: (view: NativeView, done: OnMeasured) => done(...boxOf(view), 0, 0),
  measureInWindow: (view: NativeView, done: OnMeasured) => done(...boxOf(view)),
  measureLayout: (view: NativeView, _relativeTo: unknown, _fail: unknown, done: OnMeasured) =>
    done(...boxOf(view)),
};

const flatten = (views: NativeView[]): NativeView[] =>
  views.flatMap((view) => [view, ...flatten(view.children)]);

/** Fabric, the native renderer: it keeps React's views in `device.views`. */
export default function fakeRenderer(device: Device): void {
  const { views } = device;
  device.realm.__nativeComponentRegistry__hasComponent = () => true;

  /** The views that were laid out together are reported in one task, so React renders once for them. */
  let laidOut: NativeView[] = [];
  function reportLayout(view: NativeView) {
    if (laidOut.push(view) > 1) return;
    device.timers.setTimeout(() => {
      const reported = laidOut;
      laidOut = [];
      for (const item of reported) views.send(item, 'topLayout', { layout: frameOf(item) });
    }, 0);
  }

  const clone = (view: NativeView, children: NativeView[], changes?: Props): NativeView => ({
    ...view,
    props: { ...view.props, ...changes },
    children: [...children],
  });

  device.realm.nativeFabricUIManager = {
    ...measuring,
    createNode(tag: number, name: string, _rootTag: number, props: Props | null, handle: object) {
      const view: NativeView = { tag, name, props: props ?? {}, handle, children: [] };
      if (view.props.onLayout) reportLayout(view);
      views.behaviours.get(name)?.(view);
      return view;
    },
    cloneNode: (view: NativeView) => clone(view, view.children),
    cloneNodeWithNewProps: (view: NativeView, changes: Props) =>
      clone(view, view.children, changes),
    cloneNodeWithNewChildren: (view: NativeView) => clone(view, []),
    cloneNodeWithNewChildrenAndProps: (view: NativeView, changes: Props) =>
      clone(view, [], changes),
    appendChild(parent: NativeView, child: NativeView) {
      if (child.name === 'RCTRawText' && !parent.name.includes('Text')) {
        device.reportProblem(`Text outside <Text>: "${String(child.props.text)}"`);
      }
      parent.children.push(child);
    },
    createChildSet: () => [],
    appendChildToSet: (set: NativeView[], child: NativeView) => set.push(child),
    completeRoot: (_rootTag: number, set: NativeView[]) => views.commit(set),
    registerEventHandler: (handler: typeof views.eventHandler) => (views.eventHandler = handler),
    findShadowNodeByTag_DEPRECATED: (tag: number) =>
      flatten(views.roots).find((view) => view.tag === tag),
    dispatchCommand: device.recorded('UIManager.dispatchCommand'),
    setNativeProps() {},
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => 0,
  };
  fakeNodeApi(device);
}

/** The results of `compareDocumentPosition`, as in the DOM. */
const POSITION = { same: 0, following: 4, ancestor: 10, descendant: 20 };

/** The DOM-like API of refs; touches bubble through it too. */
function fakeNodeApi(device: Device): void {
  const { views } = device;
  let root: NativeView | undefined;
  const contains = (outer: NativeView, inner: NativeView) =>
    outer === root || views.pathOf(inner).some(({ tag }) => tag === outer.tag);

  device.addNativeModule('NativeDOMCxx', {
    ...measuring,
    linkRootNode: (tag: number, handle: object) =>
      (root = { tag, name: 'RootView', props: { flex: 1 }, children: [], handle }),
    isConnected: () => true,
    getParentNode: (view: NativeView) =>
      view === root ? null : (views.parentOf(view) ?? root)?.handle,
    getChildNodes: (view: NativeView) =>
      (view === root ? views.roots : view.children).map(({ handle }) => handle),
    compareDocumentPosition: (view: NativeView, other: NativeView) => {
      if (view.tag === other.tag) return POSITION.same;
      if (contains(view, other)) return POSITION.descendant;
      return contains(other, view) ? POSITION.ancestor : POSITION.following;
    },
  });
}
