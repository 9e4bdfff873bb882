import { OS_NAME } from '../../device/device';
import { keepOutsideFocus } from '../outsideWorld';
import './systemDialog.css';

interface SystemDialog<Result> {
  /** Centred like an alert, rising from the bottom edge, or covering the app. */
  layout: 'alert' | 'sheet' | 'page';
  title: string;
  message?: string;
  /** Shown between the message and the buttons, such as an iframe. */
  content?: HTMLElement;
  buttons: SystemButton<Result>[];
  /** The result of the back button or a tap on the backdrop. Without it, both are ignored. */
  dismissal?: { result: Result };
  /** Dismisses the dialog from code; needs `dismissal`. */
  signal?: AbortSignal;
}

interface SystemButton<Result> {
  label: string;
  result: Result;
  style?: 'default' | 'cancel' | 'destructive';
}

export function createElement<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]>,
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Tag] {
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children);
  return element;
}

/**
 * Shows what the operating system would put over the app (an alert, the share sheet, a permission
 * prompt) in the played phone's style, and resolves to the result of the button pressed. For the
 * browser form of a facility; it needs no React tree, so units can press its buttons too.
 */
export function showSystemDialog<const Result>(options: SystemDialog<Result>): Promise<Result> {
  const { layout, title, message, content, buttons, dismissal, signal } = options;
  const { promise, resolve } = Promise.withResolvers<Result>();

  function close(result: Result) {
    window.removeEventListener('keyup', onKeyUp, true);
    keepOutsideFocus(() => dialog.close());
    dialog.remove();
    resolve(result);
  }
  const dismiss = () => dismissal && close(dismissal.result);

  function onKeyUp(event: KeyboardEvent) {
    const topmost = [...document.querySelectorAll('.system-dialog')].at(-1);
    if (event.key !== 'Escape' || topmost !== dialog) return;
    event.stopImmediatePropagation();
    dismiss();
  }

  const actions = buttons.map(({ label, result, style = 'default' }) =>
    createElement('button', { className: style, onclick: () => close(result) }, label),
  );
  const dialog = createElement(
    'dialog',
    { className: `system-dialog ${layout} ${OS_NAME}`, tabIndex: -1 },
    createElement(
      'section',
      {},
      createElement('h2', {}, title),
      createElement('p', {}, message ?? ''),
      content ?? '',
      createElement('footer', {}, ...actions),
    ),
  );
  dialog.setAttribute('aria-label', title);
  if (layout === 'alert') dialog.setAttribute('role', 'alertdialog');

  // The section fills the dialog, so only the backdrop has the dialog itself as target.
  dialog.addEventListener('click', ({ target }) => target === dialog && dismiss());
  // Escape is the back button, which acts on `keyup` and must not reach the app below.
  dialog.addEventListener('keydown', (event) => event.key === 'Escape' && event.preventDefault());
  window.addEventListener('keyup', onKeyUp, true);
  signal?.addEventListener('abort', dismiss);

  document.body.append(dialog);
  keepOutsideFocus(() => {
    dialog.showModal();
    dialog.focus();
  });
  return promise;
}
