import { expect } from 'vitest';
import type { recordedCalls } from '../src/platform/browser/recorder.ts';
import { test } from './journey.ts';

test.for([
  ['Follow the link', false],
  ['Follow it, then install', true],
] as const)(
  '"%s" opens the screen of an ad and credits its campaign',
  async ([button, isFirstLaunch], { server, browser }) => {
    const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
    await page.goto(server.url);
    const phone = page.frameLocator('iframe').locator('body');
    await page.getByText('Other addresses').click();
    await page.getByRole('button', { name: 'São Paulo' }).first().click();
    await phone.getByRole('tab', { name: 'Início' }).waitFor();

    await page.getByRole('heading', { name: 'Campaign links' }).click();
    await page.getByLabel('Screen that the link opens').fill('');
    // A sheet that opens on the phone meanwhile must not take the focus. Which one comes first depends
    // on timing.
    await phone.getByRole('dialog').first().waitFor();
    await page.keyboard.type('categories');
    await page.getByRole('button', { name: button }).click();
    await phone.getByRole('tab', { name: 'Categorias', selected: true }).waitFor();

    const sent = await phone.evaluate(() =>
      (window as unknown as { tovuRecordedCalls: typeof recordedCalls })
        .tovuRecordedCalls('mixpanel')
        .map(({ args }) => args[0]),
    );
    expect(sent).toContainEqual({ af_campaign: 'summer', af_network: 'control-page' });
    expect(sent.includes('First App Launch')).toBe(isFirstLaunch);
    await page.close();
  },
);
