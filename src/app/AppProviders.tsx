import type { ApolloClient } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { type PropsWithChildren, type ReactNode, useEffect } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';
import { NotificationServiceProvider } from '@/analytics/engagement/notificationCenter/NotificationServiceProvider';
import { NotificationCenterAnalyticsProvider } from '@/analytics/engagement/NotificationCenterAnalytics';
import { AnalyticsServiceMediatorProvider } from '@/analytics/providers/screenLevel/AnalyticsServiceMediatorProvider';
import { selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import { LanguageProvider } from '@/i18n/LanguageProvider';
import { setPageLanguage } from '@/platform/browser/browserPage';
import { IS_ANDROID } from '@/platform/constants';
import { useAppSelector } from '@/state/access';
import { selectLocaleConfig } from '@/state/session/sessionSelectors';
import { CartQuantityContext } from '@/ui';

const statusBar = {
  barStyle: 'dark-content' as const,
  ...(IS_ANDROID && { translucent: true, backgroundColor: 'transparent' }),
};

interface AppProvidersProps {
  client: ApolloClient;
  children: ReactNode;
}

/** The contexts of every screen: safe area, language, GraphQL client and service objects. */
export function AppProviders({ client, children }: AppProvidersProps) {
  const { languageCode } = useAppSelector(selectLocaleConfig);
  useEffect(() => {
    if (languageCode) setPageLanguage(languageCode);
  }, [languageCode]);

  return (
    <>
      <StatusBar {...statusBar} />
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <LanguageProvider languageCode={languageCode}>
          <ApolloProvider client={client}>
            <CoreProviders>
              <ModulesProviders>
                <CartQuantityProvider>{children}</CartQuantityProvider>
              </ModulesProviders>
            </CoreProviders>
          </ApolloProvider>
        </LanguageProvider>
      </SafeAreaProvider>
    </>
  );
}

function CoreProviders({ children }: PropsWithChildren) {
  return <AnalyticsServiceMediatorProvider>{children}</AnalyticsServiceMediatorProvider>;
}

function ModulesProviders({ children }: PropsWithChildren) {
  return <NotificationCenterModuleProvider>{children}</NotificationCenterModuleProvider>;
}

function NotificationCenterModuleProvider({ children }: PropsWithChildren) {
  return (
    <NotificationServiceProvider>
      <NotificationCenterAnalyticsProvider>{children}</NotificationCenterAnalyticsProvider>
    </NotificationServiceProvider>
  );
}

function CartQuantityProvider({ children }: PropsWithChildren) {
  const quantity = useAppSelector(selectCartTotalQuantityWithGifts);
  return <CartQuantityContext value={quantity}>{children}</CartQuantityContext>;
}
