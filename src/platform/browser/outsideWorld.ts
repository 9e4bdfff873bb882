import type { OutsideMessage } from './outsideMessages';

/** Listens to one kind of message from the page around the phone; other origins are ignored. */
export function onOutsideMessage<Kind extends OutsideMessage['kind']>(
  kind: Kind,
  listener: (message: Extract<OutsideMessage, { kind: Kind }>) => void,
): void {
  window.addEventListener('message', ({ origin, data }) => {
    if (origin === window.location.origin && data?.kind === kind) listener(data);
  });
}

/** The field in use on the page around the phone. */
export function outsideFieldInUse(): HTMLElement | undefined {
  const focused = window.frameElement?.ownerDocument.activeElement;
  return focused?.matches('input, textarea') ? (focused as HTMLElement) : undefined;
}

/** Runs what may take the focus, and leaves it with whoever uses a field around the phone. */
export function keepOutsideFocus(change: () => void): void {
  const field = outsideFieldInUse();
  change();
  field?.focus({ preventScroll: true });
}
