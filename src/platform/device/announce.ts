/** Screen readers say a line when it is added; later it would only be in the way of reading on. */
const LINE_MS = 5000;

/** Has the screen reader say a text once it has finished what it is saying. */
export function announce(text: string): void {
  const line = document.createElement('p');
  line.textContent = text;
  document.getElementById('announcements')?.append(line);
  setTimeout(() => line.remove(), LINE_MS);
}
