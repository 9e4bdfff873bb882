import { useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { buildSettings } from '@/platform/buildSettings';
import { KeyboardProvider } from '@/platform/device/KeyboardAvoidingView';
import { LOG } from '@/state/log/logger';
import { Styles } from '@/ui/theme';
import { AppContainer } from './AppContainer';
import { SplashAnimation } from './SplashAnimation';
import { store } from './store';

LOG.debug(`---- APP_BRAND: ${buildSettings.APP_BRAND} ----`);
LOG.debug(`---- Config Environment: ${buildSettings.ENV} ----`);
LOG.debug(`---- HubConfig  URL: ${buildSettings.HUBCONFIG_URL} ----`);

/** The app initializes beneath the splash, which unmounts once it has played. */
export function App() {
  const [isAnimationFinished, setIsAnimationFinished] = useState(false);
  return (
    <GestureHandlerRootView style={Styles.flex1}>
      <KeyboardProvider>
        <Provider store={store}>
          {!isAnimationFinished && <SplashAnimation onFinish={setIsAnimationFinished} />}
          <AppContainer isAnimationFinished={isAnimationFinished} />
        </Provider>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}
