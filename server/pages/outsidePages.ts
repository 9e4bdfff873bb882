/** Placeholders for the third-party pages that the app opens. */
const pages: Record<string, string> = {
  store: 'The phone’s app store opens here, with the update.',
  checkout: 'The web checkout opens here.',
  delivery: 'The rider’s own page opens here.',
  complaints: 'The complaints book opens here.',
  'click-to-pay': 'The card networks’ payment page opens here.',
};

export function serveOutsidePage(request: Request): Response {
  const name = new URL(request.url).pathname.slice('/pages/'.length);
  if (!Object.hasOwn(pages, name)) return new Response('Not found', { status: 404 });
  const page = `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Outside Tovu</title>
  <link rel="icon" href="/panel/icon.svg" />
  <style>
    body { display: grid; place-content: center; justify-items: center; min-height: 90vh; margin: 0 32px; font: 500 18px/1.5 system-ui, sans-serif; color: #00133b; text-align: center; }
  </style>
  <img src="/panel/icon.svg" alt="" width="72" height="72" />
  <p>${pages[name]}</p>
</html>`;
  return new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } });
}
