import './inbox.css';
import { createElement, showSystemDialog } from './systemDialog';
import { getSystemLabels } from './systemLabels';

export interface ChatMessage {
  from: 'customer' | 'support';
  text: string;
}

/** Opens a plain chat over the app; `closed` resolves when the customer leaves it. */
export function openChatPage(onSend: (text: string) => void) {
  const labels = getSystemLabels();
  const list = createElement('ul', { className: 'inbox', ariaLive: 'polite' });
  const field = createElement('input', { placeholder: labels.message, ariaLabel: labels.message });
  const form = createElement('form', {}, field, createElement('button', {}, labels.send));
  form.addEventListener('submit', (event) => {
    event.preventDefault();
    if (field.value.trim()) onSend(field.value.trim());
    field.value = '';
  });
  list.append(createElement('li', { className: 'hint' }, labels.chatGreeting));

  return {
    closed: showSystemDialog({
      layout: 'page',
      title: labels.chat,
      content: createElement('div', { className: 'chat' }, list, form),
      buttons: [{ label: labels.close, result: undefined }],
      dismissal: { result: undefined },
    }),
    append({ from, text }: ChatMessage): void {
      list.append(createElement('li', { className: from }, text));
      list.scrollTop = list.scrollHeight;
    },
  };
}
