/*
 * Checks what startAttribution sends to Mixpanel and which link it leaves to open. Attribution
 * results are placed in localStorage, startAttribution runs, and the recorded Mixpanel calls are
 * compared in order. Timers are fake, so the delayed opening of a link can be stepped through.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { getLaunchLink } from '@/platform/navigation/links';
import { navigationRef } from '@/platform/navigation/navigationRef';
import type { AttributionResults } from '@/platform/services/attributionTypes';
import { createStore } from '@/testing/createStore';
import { startAttribution } from './startAttribution';

const campaign = { campaign: 'summer', media_source: 'radio' };
const properties = { af_campaign: 'summer', af_network: 'radio' };

/**
 * The results must be stored before the start, because startAttribution takes no arguments and
 * this entry is how a test hands them over.
 */
function launchWith(results: AttributionResults) {
  localStorage.setItem('attribution.results', JSON.stringify(results));
  startAttribution();
}

// Calls are cleared last, so nothing recorded during the setup counts in a test.
beforeEach(() => {
  vi.useFakeTimers();
  createStore();
  clearRecordedCalls();
});
afterEach(() => {
  vi.useRealTimers();
});

// First launch appears as text and as a boolean, since both must count; %j keeps the quotes that
// tell them apart in the title.
test.each([
  ['true', 'Organic', [['First App Launch', {}]]],
  [true, 'Non-organic', [['First App Launch', properties]]],
  ['false', 'Non-organic', []],
  [true, 'Unknown', []],
])('a conversion with first launch %j and status %s', (is_first_launch, af_status, expected) => {
  launchWith({ conversion: { data: { ...campaign, is_first_launch, af_status } } });
  // Starting also records the unregister calls, so only the track calls are compared.
  const events = recordedCalls('mixpanel').filter(({ operation }) => operation === 'track');
  expect(events.map(({ args }) => args)).toEqual(expected);
});

test("a deferred link replaces the last run's campaign and opens after the splash", async () => {
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const data = { ...campaign, deep_link_value: 'widgets/42' };
  launchWith({ deepLink: { deepLinkStatus: 'FOUND', isDeferred: true, data } });
  expect(recordedCalls('mixpanel').map(({ operation, args }) => [operation, ...args])).toEqual([
    ['unregisterSuperProperty', 'af_network'],
    ['unregisterSuperProperty', 'af_campaign'],
    ['registerSuperProperties', properties],
  ]);
  // The async variant also lets promise callbacks run between timers.
  await vi.advanceTimersByTimeAsync(4000);
  expect(await getLaunchLink()).toBe('tovu://widgets/42');
});
