import { once } from 'es-toolkit/function/once';
import { connectAnalyticsProviders } from '../AnalyticsService';
import { AppsFlyerService } from './appsFlyer/AppsFlyerService';
import { startAttribution } from './appsFlyer/startAttribution';
import { BrazeService } from './braze/BrazeService';
import { FirebaseService } from './firebase/FirebaseService';
import { MixPanelService } from './mixpanel/MixPanelService';

/** In the order in which they receive each call. */
const analyticsProviders = [MixPanelService, BrazeService, FirebaseService, AppsFlyerService];

/** Starts the SDKs and connects their providers to `AnalyticsService`, for the life of the process. */
export const startAnalytics = once(() => {
  MixPanelService.start();
  startAttribution();
  connectAnalyticsProviders(analyticsProviders);
});
