import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { forgetResponses } from '@/api/client/graphqlClient';
import { TransitionGuard } from '@/platform/navigation/StackTransition';
import { BackButton, CrashBoundary, LoadedContent, Screen } from '@/ui';
import { Styles } from '@/ui/theme';

/** Around each screen of a navigator: one that crashes can be tried again, or left. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <>
    <CrashBoundary fallback={(retry) => <CrashedScreen onRetry={retry} />}>
      {children}
    </CrashBoundary>
    <TransitionGuard />
  </>
);

function CrashedScreen({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation();
  const askAgain = () => {
    // The record that crashed the screen may be in the cache.
    forgetResponses();
    onRetry();
  };
  return (
    <Screen style={Styles.justifyCenter}>
      <LoadedContent isEmpty failureIcon="apple-empty-state" onRetry={askAgain} />
      {navigation.canGoBack() && <BackButton withBackground onPress={navigation.goBack} />}
    </Screen>
  );
}
