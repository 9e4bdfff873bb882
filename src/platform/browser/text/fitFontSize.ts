import './fitFontSize.css';

const DEFAULT_MINIMUM_SCALE = 0.5;
const PRECISION_PX = 0.25;

export function resetFontSize(element: HTMLElement): void {
  element.removeAttribute('data-font-fitted');
}

function setFontSize(element: HTMLElement, size: number): void {
  element.setAttribute('data-font-fitted', '');
  element.style.setProperty('--fitted-font-size', `${size}px`);
}

function overflows(element: HTMLElement, fontSize: number): boolean {
  // Glyphs may reach a few pixels beyond a tight line height; a hidden line adds much more.
  if (element.scrollHeight > element.clientHeight + fontSize / 2) return true;
  if (element.scrollWidth > element.clientWidth) return true;
  // `scrollWidth` is rounded, but a fraction of a pixel is enough to cause an ellipsis.
  const content = document.createRange();
  content.selectNodeContents(element);
  return content.getBoundingClientRect().width > element.getBoundingClientRect().width + 0.01;
}

/** Shrinks the font until the text fits its box; at `minimumScale` the text is truncated. */
export function fitFontSize(element: HTMLElement, minimumScale = DEFAULT_MINIMUM_SCALE): void {
  resetFontSize(element);
  const fullSize = Number.parseFloat(getComputedStyle(element).fontSize);
  if (!overflows(element, fullSize)) return;

  let [fitting, tooLarge] = [fullSize * minimumScale, fullSize];
  while (tooLarge - fitting > PRECISION_PX) {
    const size = (fitting + tooLarge) / 2;
    setFontSize(element, size);
    if (overflows(element, size)) tooLarge = size;
    else fitting = size;
  }
  setFontSize(element, fitting);
}
