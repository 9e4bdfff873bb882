// @ts-check
import { element, on } from '../dom.js';
import { notify, showInApp } from '../phone.js';

on('message', 'submit', (_form, { submitter }) => {
  const text = element('message-text').value;
  if (submitter.value === 'push') notify(text, element('message-link').value);
  else showInApp(text);
});
