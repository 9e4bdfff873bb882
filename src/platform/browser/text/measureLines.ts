/** Browsers do not expose the font metrics that phones also report. */
interface Line {
  text: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The lines into which the browser has wrapped the element's text. */
export function measureLines(element: HTMLElement): Line[] {
  const origin = element.getBoundingClientRect();
  const textNodes = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const range = document.createRange();
  const lines: Line[] = [];

  while (textNodes.nextNode()) {
    const node = textNodes.currentNode as Text;
    for (let index = 0; index < node.length; index++) {
      range.setStart(node, index);
      range.setEnd(node, index + 1);
      const { left, top, width, height } = range.getBoundingClientRect();
      const [x, y] = [left - origin.left, top - origin.top];
      const text = node.data.charAt(index);
      const line = lines.at(-1);
      if (line && y < line.y + line.height / 2) {
        line.text += text;
        line.width = Math.max(line.width, x + width - line.x);
      } else {
        lines.push({ text, x, y, width, height });
      }
    }
  }
  return lines;
}
