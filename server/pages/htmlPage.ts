/**
 * Builds the HTML responses of third-party pages. A page's code composes a fragment, passes what
 * it quotes through `escapeHtml`, and hands the result to `htmlPage`, which wraps it in one styled
 * document. The escape turns the five characters that can end a text or a quoted attribute into
 * numeric references, so `<` becomes `&#60;` and shows as itself.
 */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** A third party's page. `body` is HTML: whatever it quotes from a request must be escaped. */
export function htmlPage(body: string): Response {
  const page = `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Outside Tovu</title>
  <link rel="icon" href="/panel/icon.svg" />
  <style>
    body { display: grid; align-content: center; gap: 10px; min-height: 96vh; margin: 0 24px; font: 500 16px/1.4 system-ui, sans-serif; color: #00133b; background: white; text-align: center; }
    img { justify-self: center; }
    h1, p { margin: 0; }
    h1 { font-size: 24px; }
    label { display: grid; gap: 4px; font-size: 14px; text-align: left; }
    input, button { min-height: 48px; padding: 0 12px; border: 1px solid #b7bbc4; border-radius: 8px; font: inherit; color: inherit; background: white; }
    input { font-size: 16px; }
    button.main { border: 0; color: white; background: #00133b; }
    .pair { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; font-size: 14px; }
    button:disabled { opacity: 0.5; }
    [role='alert'] { color: #dc2929; }
  </style>
  ${body}
</html>`;
  // No status is given, so the response is a 200.
  return new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } });
}
