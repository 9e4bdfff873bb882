import type { TestProject } from 'vitest/node';
import { launchBrowser } from '../build/browser.ts';
import { buildApp } from '../build/buildApp.ts';

/** Runs before the journeys of a project, however they were started, so that they test this code. */
export default async function prepareJourneys({ name }: TestProject): Promise<void> {
  if (name === 'android' || name === 'ios') return buildApp(name);
  await buildApp();
  // Fails once, and not in every journey, when there is no browser.
  await (await launchBrowser()).close();
}
