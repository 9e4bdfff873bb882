import './phoneFrame.css';

/** A desktop window is too wide for the app, whose sizes scale with the width. */
export const isDesktopWindow = (): boolean =>
  window === window.top && matchMedia('(min-width: 600px) and (hover: hover)').matches;

/** Loads this page again in a phone-sized iframe. */
export function showInPhoneFrame(): void {
  const frame = document.createElement('iframe');
  frame.title = document.title;
  frame.src = window.location.href;
  frame.addEventListener('load', () => frame.focus());
  document.documentElement.classList.add('phone-frame');
  document.body.replaceChildren(frame);
}
