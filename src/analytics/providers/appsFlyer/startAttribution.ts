/*
 * Connects AppsFlyer's results to Mixpanel and to navigation. startAttribution clears the stored
 * campaign, attaches its listeners and then starts the SDK. Conversions become a first-launch
 * event, while deep links and app-open results set super properties.
 */
import { onAppsFlyerDeepLink } from '@/navigation/onAppsFlyerDeepLink';
import { buildSettings } from '@/platform/buildSettings';
import { attribution } from '@/platform/services/attribution';
import type { AppOpenAttribution, InstallConversion } from '@/platform/services/attributionTypes';
import { LOG } from '@/state/log/logger';
import { containFailure } from '../../containFailure';
import { MixPanelService } from '../mixpanel/MixPanelService';

const TRACKING_AUTHORIZATION_WAIT_SECONDS = 10;

/**
 * Comparing text accepts both true and 'true'; missing data becomes 'undefined' and stops here. A
 * status other than the two below reports nothing.
 */
function reportFirstLaunch({ data }: InstallConversion): void {
  // The SDK gives `is_first_launch` as a boolean or as its text.
  if (String(data?.is_first_launch) !== 'true') return;
  if (data?.af_status === 'Non-organic') {
    MixPanelService.trackFirstAppLaunch({
      af_campaign: data.campaign,
      af_network: data.media_source,
    });
  } else if (data?.af_status === 'Organic') {
    MixPanelService.trackFirstAppLaunch({});
  }
}

function setMixpanelSuperProperties({ data }: AppOpenAttribution): void {
  LOG.info('Mixpanel Service Registers SuperProperties on AppsFlyer onAppOpenAttribution');
  // The deep-link listener still has to open its link after this call, which is why the Mixpanel
  // call is wrapped.
  containFailure('registerSuperProperties', () =>
    MixPanelService.registerSuperProperties({
      af_network: data?.media_source,
      af_campaign: data?.campaign,
    }),
  );
}

const warnOfFailedStart = (error: unknown) => LOG.warn('AppsFlyer failed to initialize', error);

/** Starts AppsFlyer's SDK; its results go to Mixpanel, and a deferred link is opened. */
export function startAttribution(): void {
  // The try block catches what is thrown synchronously. The promise of initSdk is not awaited, so
  // its rejection needs the separate catch.
  try {
    // Mixpanel stores super properties, and the last run's campaign does not describe this one.
    MixPanelService.unregisterSuperProperty('af_network');
    MixPanelService.unregisterSuperProperty('af_campaign');

    // Listeners go on before initSdk, so an early result finds its handler, and after the
    // unregister calls, which would otherwise erase a campaign just registered.
    attribution.onInstallConversionData((conversion) =>
      containFailure('trackFirstAppLaunch', () => reportFirstLaunch(conversion)),
    );
    // The campaign is registered before the link is handled, so events that follow the navigation
    // can carry it.
    attribution.onDeepLink((result) => {
      setMixpanelSuperProperties(result);
      onAppsFlyerDeepLink(result);
    });
    attribution.onAppOpenAttribution(setMixpanelSuperProperties);

    // Number comes before Boolean because the text '0' is truthy: '0' gives false and '1' gives
    // true.
    attribution
      .initSdk({
        devKey: buildSettings.APPSFLYER_KEY,
        isDebug: Boolean(Number(buildSettings.APP_DEBUG)),
        appId: buildSettings.APPSFLYER_IOS_APP_ID,
        onInstallConversionDataListener: true,
        onDeepLinkListener: true,
        timeToWaitForATTUserAuthorization: TRACKING_AUTHORIZATION_WAIT_SECONDS,
      })
      .catch(warnOfFailedStart);
    attribution.setCurrencyCode('BRL');
    LOG.debug('Appsflyer initialized');
  } catch (error) {
    warnOfFailedStart(error);
  }
}
