import { buildSettings } from '@/platform/buildSettings';

/** A web link that opens the app, or its store page when it is not installed. */
const shareLink = (target: string): string =>
  `${buildSettings.APPSFLYER_SHARED_LINK}?deep_link_value=${encodeURIComponent(target)}`;

export const buildCampaignUniversalLink = (campaignId: string): string =>
  shareLink(`widgets/${campaignId}`);

/** "referalCode" is misspelled in links already shared, so it must stay. */
export const buildReferalCodeUniversalLink = (code: string): string =>
  shareLink(`referalCode/${btoa(code)}`);
