// @ts-check
import { element, on } from '../dom.js';
import { restart } from '../phone.js';

/** @typedef {import('../../../src/platform/services/attributionTypes.ts').AttributionResults} AttributionResults */

on('campaign-link', 'submit', (_form, { submitter }) => {
  const isDeferred = submitter.value === 'deferred';
  const path = element('campaign-link-path').value;
  const campaign = { campaign: element('campaign-link-name').value, media_source: 'control-page' };

  /** @type {AttributionResults} */
  const results = {
    conversion: { data: { ...campaign, is_first_launch: isDeferred, af_status: 'Non-organic' } },
    deepLink: { deepLinkStatus: 'FOUND', isDeferred, data: { ...campaign, deep_link_value: path } },
  };
  localStorage.setItem('attribution.results', JSON.stringify(results));
  // A deferred link does not survive the app store: only the attribution service knows it.
  restart(isDeferred ? '' : path);
});
