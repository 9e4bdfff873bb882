import { mkdirSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import type { Page, Request } from 'playwright-core';
import { FRUIT } from '../e2e/carts.ts';
import { control, openShop } from '../e2e/shop.ts';
import { listen } from '../server/http/listen.ts';
import { launchBrowser } from './build/browser.ts';
import { buildApp } from './build/buildApp.ts';
import { nameOf, screens } from './look/screens.ts';

const FOLDER = 'dist/look';
const MAX_WAIT_MS = 10_000;

const USAGE = `Usage: npm run look -- <screen> [options]

  --os ios           instead of android
  --customer Bruno   or guest, instead of Ana; server/seeds/people.ts has more names
  --language es      or en, instead of pt
  --width 320        instead of 375, and --height instead of 812
  --server failing   or slow, from the moment that the screen opens
  --control 'set-stock {"sku": "Iogurte Grego Orvália 100 g", "quantity": 3}'
                     sends a command of server/control/ before the app opens; repeatable

Screens: ${[...screens.keys()].sort().join(', ')}`;

const phones = { android: 'android', ios: 'ios' } as const;
const locales = { en: 'en-US', es: 'es-MX', pt: 'pt-BR' };
const faults = {
  failing: { kind: 'http-500', count: 1000 },
  slow: { kind: 'delay', count: 1000, delayMs: 2 * MAX_WAIT_MS },
};

function fail(reason: string): never {
  console.error(`${reason}\n\n${USAGE}`);
  process.exit(2);
}

function choose<Value>(choices: Record<string, Value>, name: string): Value {
  return choices[name] ?? fail(`"${name}" is none of ${Object.keys(choices).join(', ')}.`);
}

function readOptions() {
  const one = { type: 'string' } as const;
  try {
    return parseArgs({
      options: {
        os: one,
        customer: one,
        language: one,
        width: one,
        height: one,
        server: one,
        control: { type: 'string', multiple: true },
      },
      allowPositionals: true,
    });
  } catch (error) {
    return fail((error as Error).message);
  }
}

/** 'set-stock {"quantity": 3}' is a command and its input. */
function parseCommand(text: string): [command: string, input?: object] {
  const [, name = '', input] = /^(\S+)\s*(.*)$/s.exec(text) ?? [];
  try {
    return [name, input ? JSON.parse(input) : undefined];
  } catch {
    return fail(`The input of "${name}" is no JSON: ${input}`);
  }
}

/** The page's requests that have no response yet. */
function watchRequests(page: Page): Set<Request> {
  const pending = new Set<Request>();
  page.on('request', (request) => pending.add(request));
  page.on('requestfinished', (request) => pending.delete(request));
  page.on('requestfailed', (request) => pending.delete(request));
  return pending;
}

/** The page once nothing loads or moves any more, or as it is after `MAX_WAIT_MS`. */
async function takePicture(page: Page, pending: Set<Request>): Promise<Buffer> {
  const endsAt = Date.now() + MAX_WAIT_MS;
  // Between a failed request and its next attempt none is pending.
  const loaders = page
    .locator('[aria-busy=true], [role=progressbar]:not([aria-valuenow])')
    .filter({ visible: true });
  let last: Buffer | undefined;
  for (;;) {
    const picture = await page.screenshot();
    const isLoading = pending.size > 0 || (await loaders.count()) > 0;
    if ((!isLoading && last?.equals(picture)) || Date.now() > endsAt) return picture;
    last = picture;
    await sleep(500);
  }
}

const { values, positionals } = readOptions();
if (!positionals.length) {
  console.log(USAGE);
  process.exit();
}
const name = nameOf(positionals.join(' '));
const steps = screens.get(name) ?? fail(`There is no screen "${name}".`);
const os = choose(phones, values.os ?? 'android');
const locale = choose(locales, values.language ?? 'pt');
const fault = values.server && choose(faults, values.server);
const { customer = 'Ana' } = values;
const commands = values.control?.map(parseCommand) ?? [];

await buildApp();
const server = await listen(0);
const browser = await launchBrowser();
try {
  const page = await browser.newPage({
    viewport: { width: Number(values.width ?? 375), height: Number(values.height ?? 812) },
    deviceScaleFactor: 2,
  });
  page.on('pageerror', (error) => console.error(error));
  const pending = watchRequests(page);
  for (const command of commands) await control(server, ...command);
  await openShop(page, server, {
    customer: customer === 'guest' ? undefined : customer,
    os,
    cart: FRUIT,
    storage: {
      localeConfigKey: { locale, languageCode: locale.slice(0, 2) },
      'phone.permission.notifications': 'granted',
    },
  });
  await takePicture(page, pending);
  for (const step of steps) {
    if (fault && step === steps.at(-1)) await control(server, 'add-fault', fault);
    await step(page, server.world);
  }

  const file = `${FOLDER}/${[name, ...Object.values(values).flat()].join('-').replace(/[^\p{L}\d]+/gu, '-')}.png`;
  mkdirSync(FOLDER, { recursive: true });
  writeFileSync(file, await takePicture(page, pending));
  console.log(file);
} finally {
  await browser.close();
  server.close();
}
