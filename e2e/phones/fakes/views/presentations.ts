import type { Device } from '../../runtime/Device.ts';
import type { NativeView } from '../../runtime/ViewTree.ts';

/** How long UIKit takes to show a sheet, and to put it away. */
const TRANSITION_MS = 500;
const WINDOW = 'the window';

/** A sheet, a `Modal` or a native sheet over the window. */
interface Presentation {
  name: string;
  /** The presentation below, or `WINDOW`. */
  presenter: string;
  isScreen: boolean;
  openedAt: number;
  isClosing?: boolean;
}

/** One that the app wants, as it stands in the view tree. */
interface Wanted extends Pick<Presentation, 'name' | 'presenter' | 'isScreen'> {
  key: string;
  isAnimated: boolean;
}

const textIn = ({ props, children }: NativeView): string =>
  typeof props.text === 'string' ? props.text : children.map(textIn).join(' ');

function findWanted(views: NativeView[], presenter = WINDOW): Wanted[] {
  return views.flatMap((view) => {
    const { visible, animationType, stackPresentation = 'push', screenId } = view.props;
    const isModal = view.name.includes('ModalHostView');
    const isScreen = stackPresentation !== 'push';
    if (!isModal && !isScreen) return findWanted(view.children, presenter);
    if (isModal && visible === false) return [];
    const key = `${view.name} ${view.tag}`;
    const name = isScreen ? `The sheet ${String(screenId)}` : `"${textIn(view).slice(0, 80)}"`;
    const own = {
      key,
      name,
      presenter,
      isScreen,
      isAnimated: isScreen || animationType !== 'none',
    };
    return [own, ...findWanted(view.children, key)];
  });
}

/**
 * UIKit's rule: whatever is presented can present one other, and not while that one, or it itself, is
 * opening or closing. Neither React Native nor a wallet tries again, so a refusal fails the journey.
 */
export default function fakePresentations(device: Device): void {
  if (!device.isIos) return;
  const shown = new Map<string, Presentation>();
  const refused = new Set<string>();
  let wantedBefore: Wanted[] = [];

  const above = (presenter: string) => [...shown].find(([, item]) => item.presenter === presenter);
  const isOpening = ({ isScreen, openedAt }: Presentation) =>
    isScreen && Date.now() - openedAt < TRANSITION_MS;

  function dismiss(key: string, isAnimated: boolean): void {
    const item = shown.get(key);
    if (!item || item.isClosing) return;
    item.isClosing = true;
    const remove = () => {
      const next = above(key);
      shown.delete(key);
      if (next) dismiss(next[0], false);
    };
    if (isAnimated) device.timers.setTimeout(remove, TRANSITION_MS);
    else remove();
  }

  function present(key: string, { name, presenter, isScreen }: Omit<Wanted, 'key' | 'isAnimated'>) {
    const below = shown.get(presenter);
    const [, rival] = above(presenter) ?? [];
    const isLost =
      rival ?? (presenter !== WINDOW && (!below || below.isClosing || isOpening(below)));
    if (!isLost) shown.set(key, { name, presenter, isScreen, openedAt: Date.now() });
    else {
      refused.add(key);
      const reason = rival?.name ?? `${below?.name ?? presenter}, which is opening or closing`;
      device.reportProblem(`${name} was not shown because of ${reason}`);
    }
    return !isLost;
  }

  device.views.onCommit = (roots) => {
    const wanted = findWanted(roots);
    const keys = new Set(wanted.map(({ key }) => key));
    for (const { key, isAnimated } of wantedBefore) {
      if (keys.has(key)) continue;
      refused.delete(key);
      dismiss(key, isAnimated);
    }
    wantedBefore = wanted;
    for (const item of wanted.filter(({ isScreen }) => !isScreen)) {
      if (!shown.has(item.key) && !refused.has(item.key)) present(item.key, item);
    }
    // The stack of screens waits for its own transitions, and puts away what is in its way.
    let presenter = WINDOW;
    for (const { key, name } of wanted.filter(({ isScreen }) => isScreen)) {
      if (!shown.has(key)) {
        const [rivalKey, rival] = above(presenter) ?? [];
        if (rivalKey && rival && !rival.isScreen && !rival.isClosing) {
          device.reportProblem(`${rival.name} was taken away by ${name}`);
          refused.add(rivalKey);
          shown.delete(rivalKey);
        }
        shown.set(key, { name, presenter, isScreen: true, openedAt: Date.now() });
      }
      presenter = key;
    }
  };

  device.presentNatively = (name) => {
    let presenter = WINDOW;
    for (let next = above(presenter); next; next = above(presenter)) [presenter] = next;
    return present(name, { name, presenter, isScreen: false })
      ? () => dismiss(name, true)
      : undefined;
  };
}
