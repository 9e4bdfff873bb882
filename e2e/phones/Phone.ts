import { inspect } from 'node:util';
import { sleep } from './runtime/clock.ts';
import { Device } from './runtime/Device.ts';
import { breakConnections } from './runtime/network.ts';
import {
  type Query,
  findAll,
  isText,
  isTextInput,
  namingProblems,
  reachProblems,
  stateOf,
  textOf,
  visibleViews,
} from './runtime/queries.ts';
import type { NativeView } from './runtime/ViewTree.ts';

const TIMEOUT_MS = 20_000;
const POLL_INTERVAL_MS = 50;
/** The system lets an app that was left run on for a moment. */
const GRACE_MS = 5000;
/** Then it stops the app's script, and by now it has closed the connections, too. */
const CONNECTIONS_MS = 30_000;
/** What a quick customer needs before each touch and each text. */
const REACTION_MS = 300;

/** A touch on a wrapper lands on the control inside it. */
const touchTargetIn = (view: NativeView) =>
  visibleViews([view]).find(({ props }) => props.onStartShouldSetResponder) ?? view;

/** An empty layer that takes the touches of its siblings. A phone has none for a view that may be collapsed. */
const isGuard = ({ props, children }: NativeView) =>
  props.collapsable === false &&
  props.position === 'absolute' &&
  [props.top, props.right, props.bottom, props.left].every((edge) => edge === 0) &&
  children.length === 0;

/** Nothing that the customer waits for has come. */
export class TimedOut extends Error {}

/** What a customer sees and does. Actions wait for their view, and take the first that matches. */
export class Phone {
  /** The native side: recorded calls, events, storage. */
  readonly device: Device;
  private readonly expectedErrors: RegExp[];
  private textEventCount = 0;

  constructor(device: Device, expectedErrors: RegExp[]) {
    this.device = device;
    this.expectedErrors = expectedErrors;
  }

  /** The texts on screen now. */
  texts(): string[] {
    return visibleViews(this.device.views.roots).filter(isText).map(textOf);
  }

  /** What the app has had the screen reader say, besides what is on screen. */
  announced(): unknown[] {
    const method = this.device.isIos
      ? 'AccessibilityManager.announceForAccessibilityWithOptions'
      : 'AccessibilityInfo.announceForAccessibility';
    return this.device.callsTo(method).map(([text]) => text);
  }

  /** The views that match now. */
  findAll(query: Query): NativeView[] {
    return findAll(this.device.views.roots, query);
  }

  /** The dialog in front, if any. Nothing below it can be touched. */
  findDialog(): NativeView | undefined {
    return visibleViews(this.device.views.roots).findLast(
      ({ name, props, children }) =>
        /ModalHostView|FullWindowOverlay/.test(name) &&
        props.visible !== false &&
        visibleViews(children).some(isText),
    );
  }

  isInReach(view: NativeView): boolean {
    const dialog = this.findDialog();
    const path = this.device.views.pathOf(view);
    const isGuarded = path.some((part, index) => {
      const siblings = path[index + 1]?.children ?? [];
      return siblings.slice(siblings.indexOf(part) + 1).some(isGuard);
    });
    return !isGuarded && (!dialog || path.includes(dialog));
  }

  find(query: Query): Promise<NativeView> {
    return this.waitForView(
      () => inspect(query),
      () => this.findAll(query)[0],
    );
  }

  async waitUntilGone(query: Query): Promise<void> {
    await this.waitForView(
      () => `${inspect(query)} to go`,
      () => !this.findAll(query).length,
    );
  }

  /** Touches the view, and checks that screen readers reach and name the controls on screen. */
  async tap(query: Query, options?: { whileHeld?: () => Promise<unknown> }): Promise<void> {
    const { views } = this.device;
    await sleep(REACTION_MS);
    const isEnabled = (view: NativeView) =>
      this.isInReach(view) && !views.pathOf(view).some((v) => stateOf(v).disabled);
    const view = await this.waitForView(
      () => `an enabled ${inspect(query)}`,
      () => this.findAll(query).map(touchTargetIn).find(isEnabled),
    );
    this.device.problems.push(...namingProblems(views.roots), ...reachProblems(views.roots));
    await this.touch(view, options);
  }

  /**
   * A touch, through React Native's responder system; on a view under a dialog or a guard it does nothing.
   * `whileHeld` keeps the finger down until it resolves.
   */
  async touch(
    view: NativeView,
    { whileHeld }: { whileHeld?: () => Promise<unknown> } = {},
  ): Promise<void> {
    if (!this.isInReach(view)) return sleep(0);
    const { views } = this.device;
    const position = { pageX: 1, pageY: 1, locationX: 1, locationY: 1 };
    const touch = { ...position, identifier: 0, target: view.tag, timestamp: Date.now() };
    views.send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    await whileHeld?.();
    views.send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    await sleep(0);
  }

  /** Focuses the text field that matches, or the one inside the match, and replaces its text. */
  async type(query: Query, text: string, { submit = false } = {}): Promise<void> {
    const { views } = this.device;
    await sleep(REACTION_MS);
    const field = await this.waitForView(
      () => `a text field at ${inspect(query)}`,
      () => visibleViews(this.findAll(query)).find((v) => isTextInput(v) && this.isInReach(v)),
    );
    this.textEventCount += 1;
    views.send(field, 'topFocus');
    views.send(field, 'topChange', { text, eventCount: this.textEventCount });
    await sleep(0);
    if (submit) views.send(field, 'topSubmitEditing', { text });
  }

  /** By Android's back button or an iPhone's swipe from the left edge. */
  async goBack(): Promise<void> {
    const { isIos, views } = this.device;
    const dialog = this.findDialog();
    if (!isIos && dialog) views.send(dialog, 'topRequestClose');
    else if (!isIos) this.device.emit('hardwareBackPress');
    else if (!dialog) this.swipeBack();
    await sleep(0);
  }

  /** Leaves the app for another one, and comes back. */
  async leaveApp(durationMs: number): Promise<void> {
    const { device } = this;
    device.emit('appStateDidChange', { app_state: 'background' });
    const graceMs = Math.min(durationMs, GRACE_MS);
    await sleep(graceMs);
    device.timers.suspend();
    if (durationMs > CONNECTIONS_MS) breakConnections();
    await sleep(durationMs - graceMs);
    device.timers.resume();
    device.emit('appStateDidChange', { app_state: 'active' });
    await sleep(0);
  }

  /** Ends the app, as the system does. `launch` starts it again on the phone returned. */
  endApp(launchLink?: string): Phone {
    this.device.timers.stop();
    const options = { ...this.device.options, launchLink };
    return new Phone(new Device(options), this.expectedErrors);
  }

  /** Opens a link while the app runs. */
  openLink(url: string): void {
    this.device.emit('url', { url });
  }

  /** Waits until `check`, such as an `expect`, no longer throws. */
  async until(check: () => unknown): Promise<void> {
    let failure: unknown;
    const passes = async () => {
      try {
        await check();
        return true;
      } catch (error) {
        failure = error;
        return false;
      }
    };
    await this.waitFor(() => String(failure), passes);
  }

  /** Throws the exceptions, console errors and warnings so far, unless they are expected. */
  assertNoProblems(): void {
    const problems = this.device.problems
      .splice(0)
      .filter((problem) => !this.expectedErrors.some((pattern) => pattern.test(problem)));
    if (problems.length) throw new Error([...new Set(problems)].join('\n\n'));
  }

  /** Waits until `probe` finds something. */
  async waitFor<T>(
    describe: () => string,
    probe: () => T | false | undefined | Promise<T | false | undefined>,
    timeoutMs = TIMEOUT_MS,
  ): Promise<T> {
    const deadline = Date.now() + timeoutMs;
    while (Date.now() < deadline) {
      this.assertNoProblems();
      const result = await probe();
      if (result) return result;
      await sleep(POLL_INTERVAL_MS);
    }
    throw new TimedOut(
      `Timed out waiting for ${describe()}. On screen: ${this.texts().join(' | ')}`,
    );
  }

  /** Looks at the screen now and after each render. */
  private waitForView<T>(describe: () => string, look: () => T | undefined): Promise<T> {
    let seen: NativeView[] | undefined;
    return this.waitFor(describe, () => {
      const { roots } = this.device.views;
      if (roots === seen) return undefined;
      seen = roots;
      return look();
    });
  }

  /**
   * Goes to the innermost stack that has a screen to go back to, unless its top screen takes no
   * gestures; then to the stack around it.
   */
  private swipeBack(): void {
    const { views } = this.device;
    const stacks = visibleViews(views.roots).filter(({ name }) => name === 'RNSScreenStack');
    const screens = stacks.map(({ children }) =>
      children.length > 1 ? children.at(-1) : undefined,
    );
    const screen = screens.findLast((top) => top && top.props.gestureEnabled !== false);
    const event = screen?.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
    if (screen) views.send(screen, event, { dismissCount: 1 });
  }
}
