import type { NativeView } from './ViewTree.ts';

/** A string matches a whole text; use a pattern for a part of one. */
type TextMatch = string | RegExp;

/** A text on screen, or a view with all of the given traits. */
export type Query =
  | TextMatch
  | {
      role?: string;
      /** The accessibility label, the placeholder, or the text inside. */
      name?: TextMatch;
      testID?: TextMatch;
      selected?: boolean;
      checked?: boolean;
      /** The native component, such as "LottieAnimationView". */
      component?: TextMatch;
      within?: Query;
    };

export const isText = (view: NativeView) => view.name === 'RCTText';
export const isTextInput = (view: NativeView) => view.name.includes('TextInput');

export function stateOf({ props }: NativeView): Partial<Record<string, unknown>> {
  return props.accessibilityState ?? {};
}

export function textOf({ props, children }: NativeView): string {
  return typeof props.text === 'string' ? props.text : children.map(textOf).join('');
}

/** What was visible of each list of views. They never change once they are rendered. */
const known = new WeakMap<NativeView[], NativeView[]>();

/** The views and their descendants, without hidden ones and the screens that a stack covers. */
export function visibleViews(views: NativeView[]): NativeView[] {
  const found = known.get(views) ?? findVisible(views);
  known.set(views, found);
  return found;
}

function findVisible(views: NativeView[], found: NativeView[] = []): NativeView[] {
  for (const view of views) {
    if (view.props.display === 'none' || view.props.activityState === 0) continue;
    found.push(view);
    findVisible(view.name === 'RNSScreenStack' ? view.children.slice(-1) : view.children, found);
  }
  return found;
}

function matches(value: unknown, expected: TextMatch): boolean {
  if (typeof value !== 'string') return false;
  const text = value.replaceAll(/\s+/g, ' ').trim();
  return typeof expected === 'string' ? text === expected : expected.test(text);
}

function roleOf(view: NativeView): unknown {
  return view.props.role ?? view.props.accessibilityRole ?? (isTextInput(view) && 'textbox');
}

function namesOf(view: NativeView): unknown[] {
  const texts = visibleViews([view]).filter(isText).map(textOf);
  return [view.props.accessibilityLabel, view.props.placeholder, texts.join(' '), ...texts];
}

export function findAll(roots: NativeView[], query: Query): NativeView[] {
  if (typeof query === 'string' || query instanceof RegExp) {
    return visibleViews(roots).filter((view) => isText(view) && matches(textOf(view), query));
  }
  const { role, name, testID, selected, checked, component, within } = query;
  return visibleViews(within ? findAll(roots, within) : roots).filter(
    (view) =>
      (!role || roleOf(view) === role) &&
      (!testID || matches(view.props.testID, testID)) &&
      (!component || matches(view.name, component)) &&
      (selected === undefined || Boolean(stateOf(view).selected) === selected) &&
      (checked === undefined || Boolean(stateOf(view).checked) === checked) &&
      (!name || namesOf(view).some((candidate) => matches(candidate, name))),
  );
}

const CONTROL_ROLES: unknown[] = [
  'button',
  'link',
  'checkbox',
  'radio',
  'switch',
  'tab',
  'textbox',
];

/** Whether a screen reader finds words to say for a view: its own, or those inside. */
function hasName({ props, children }: NativeView): boolean {
  const { accessibilityLabel, placeholder, text } = props;
  return Boolean(accessibilityLabel || placeholder || text) || children.some(hasName);
}

const isControl = (view: NativeView) =>
  CONTROL_ROLES.includes(roleOf(view)) && view.props.accessible !== false;

/** Describes each control that a screen reader would announce without a name. */
export const namingProblems = (roots: NativeView[]): string[] =>
  visibleViews(roots)
    .filter((view) => isControl(view) && !hasName(view))
    .map((control) => `A ${String(roleOf(control))} has no name: ${String(control.props.testID)}`);

/**
 * Describes each control that VoiceOver skips, as it takes a view around it as one element. Links
 * within a text are elements of their own.
 */
export const reachProblems = (roots: NativeView[]): string[] =>
  visibleViews(roots)
    .filter((view) => view.props.accessible === true && !isText(view))
    .flatMap((element) => visibleViews(element.children).filter(isControl))
    .map(
      (control) => `VoiceOver skips a ${String(roleOf(control))}: ${String(control.props.testID)}`,
    );
