import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { startAnalytics } from '@/analytics/providers/startAnalytics';
import { useSaveHiddenCampaignsVarInStorageCallback } from '@/catalog/editorials/useSaveHiddenCampaignsVarInStorageCallback';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { useLoaded } from '@/lib/useLoaded';
import { colorBrowserBars } from '@/platform/browser/browserPage';
import { useOnAppEntersBackground } from '@/platform/device/appState';
import { appUpdates } from '@/platform/services/appUpdates';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { selectSessionId } from '@/state/session/sessionSelectors';
import { ConnectionDetecter, CrashBoundary } from '@/ui';
import { Colors, Styles } from '@/ui/theme';
import { AppProviders } from './AppProviders';
import { codePushOptions } from './codePushOptions';
import { ForceUpdateController } from './ForceUpdateController';
import { AppNavigation } from './navigation/AppNavigation';
import { Bootstrap } from './refresh/Bootstrap';
import { useRetryFailedRequests } from './refresh/useRetryFailedRequests';
import { startApp } from './startApp';
import { useRestartWhenResized } from './useRestartWhenResized';

interface AppContainerProps {
  isAnimationFinished: boolean;
}

/** What runs beside the screens: without it, the customer can still shop. */
const showNothing = () => null;

/** The whole app except the splash; navigation mounts when the splash has finished. */
export function AppContainer({ isAnimationFinished }: AppContainerProps) {
  const dispatch = useAppDispatch();
  const client = useLoaded(() => {
    // First, because start-up reports events and a deferred link can arrive during the splash.
    startAnalytics();
    return dispatch(startApp());
  });
  const [isNavigationReady, setIsNavigationReady] = useState(false);
  // The splash's colour until navigation is ready, to avoid a flash between the two.
  const backgroundColor = isNavigationReady ? Colors.backgroundPrimary50 : Colors.accentPrimary600;

  const saveHiddenCampaigns = useSaveHiddenCampaignsVarInStorageCallback();
  const isSessionRestored = useAppSelector(selectSessionId) !== '';
  useOnAppEntersBackground(() => {
    // Before the restore, saving would overwrite the stored list with an empty one.
    if (isSessionRestored) saveHiddenCampaigns();
  });

  useEffect(() => {
    // A failed update check is harmless: the current bundle keeps running.
    if (isAnimationFinished) ignoreFailure(appUpdates.sync(codePushOptions));
  }, [isAnimationFinished]);

  useEffect(() => colorBrowserBars(backgroundColor), [backgroundColor]);
  useRestartWhenResized(isNavigationReady);

  if (!client) {
    return (
      <View style={[Styles.flexCenterContent, { backgroundColor }]}>
        {/* Only a slow network lets the start outlast the splash. */}
        {isAnimationFinished && <ActivityIndicator size="large" color={Colors.white} />}
      </View>
    );
  }
  return (
    <AppProviders client={client}>
      <View style={[Styles.flex1, { backgroundColor }]}>
        <CrashBoundary fallback={showNothing}>
          <ForceUpdateController />
        </CrashBoundary>
        <ConnectionDetecter />
        {isAnimationFinished && <AppNavigation onReady={() => setIsNavigationReady(true)} />}
        <CrashBoundary fallback={showNothing}>
          <BootstrapWrapper />
        </CrashBoundary>
      </View>
    </AppProviders>
  );
}

function BootstrapWrapper() {
  // Not in `Bootstrap`: a failed lookup may be the reason why there is no hub.
  useRetryFailedRequests();
  const hubId = useAppSelector(selectHubId);
  return hubId ? <Bootstrap hubId={hubId} /> : null;
}
