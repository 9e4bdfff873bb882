// @ts-check
import { announce } from './dom.js';

const FEEDBACK_MS = 1200;

/** Resolves to false when the browser refuses. @param {string} text */
export async function copy(text) {
  try {
    await navigator.clipboard.writeText(text);
    announce(`${text} copied`);
    return true;
  } catch {
    announce('The browser does not allow copying');
    return false;
  }
}

/**
 * Makes a button copy `text` when it is pressed.
 * @param {HTMLButtonElement} button
 * @param {string} text
 */
export function makeCopyButton(button, text, label = text) {
  if (button.onclick) return button;
  button.textContent = label;
  button.title = 'Copy';
  button.onclick = async () => {
    const isCopied = await copy(text);
    button.textContent = isCopied ? 'Copied' : 'Cannot copy';
    button.classList.toggle('copied', isCopied);
    setTimeout(() => {
      button.textContent = label;
      button.classList.remove('copied');
    }, FEEDBACK_MS);
  };
  return button;
}
