import { listen } from '../../server/http/listen.ts';
import type { Measurement } from '../bench.ts';
import { launchBrowser } from '../build/browser.ts';
import { buildApp } from '../build/buildApp.ts';

/** The app's `SPLASH_DURATION`, which is subtracted from the measured time. */
const SPLASH_MS = 4000;

const appData = {
  deliveryAddress: {
    formattedAddress: 'Rua Augusta, 1500',
    countryCode: 'BR',
    lat: -23.5563,
    lng: -46.6582,
  },
};

/** Times a start with an empty HTTP cache, from navigation to the tabs and the loaded catalogue. */
export async function measureColdStart(): Promise<Measurement[]> {
  await buildApp();
  const [server, browser] = await Promise.all([listen(0), launchBrowser()]);
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  await page.addInitScript(
    (stored) => localStorage.setItem('appData', stored),
    JSON.stringify(appData),
  );
  const script = page.waitForResponse((response) => response.url().includes('/index-'));
  const catalogue = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('"allCategories"')),
  );

  const start = performance.now();
  await page.goto(`${server.url}/app`);
  await (await catalogue).finished();
  await page.getByRole('tablist').waitFor();
  const time = performance.now() - start - SPLASH_MS;
  const { responseBodySize } = await (await script).request().sizes();
  await browser.close();
  server.close();

  return [
    { name: 'cold start beside the splash', measured: time / 1000, bound: 1.5, unit: 's' },
    {
      name: 'first script of the cold start',
      measured: responseBodySize / 1e6,
      bound: 1.2,
      unit: 'MB',
    },
  ];
}
