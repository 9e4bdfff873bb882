import './phoneFrame.css';

/** A window on a desk that is too wide for the app, whose sizes follow the width. */
export const isDesktopWindow = (): boolean =>
  window === window.top && matchMedia('(min-width: 600px) and (hover: hover)').matches;

/** Opens this page once more, in a frame of a phone's size. */
export function showInPhoneFrame(): void {
  const frame = document.createElement('iframe');
  frame.title = document.title;
  frame.src = window.location.href;
  frame.addEventListener('load', () => frame.focus());
  document.documentElement.classList.add('phone-frame');
  document.body.replaceChildren(frame);
}
