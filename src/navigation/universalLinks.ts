import { buildSettings } from '@/platform/buildSettings';

/** A web address that opens the app, by way of its store where the app is missing. */
const shareLink = (target: string): string =>
  `${buildSettings.APPSFLYER_SHARED_LINK}?deep_link_value=${encodeURIComponent(target)}`;

export const buildCampaignUniversalLink = (campaignId: string): string =>
  shareLink(`widgets/${campaignId}`);

/** "referalCode" is how links that are out in the world spell it. */
export const buildReferalCodeUniversalLink = (code: string): string =>
  shareLink(`referalCode/${btoa(code)}`);
