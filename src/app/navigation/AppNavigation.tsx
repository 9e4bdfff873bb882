import { DefaultTheme } from '@react-navigation/native';
import { NavigationContainer } from '@/platform/navigation/NavigationContainer';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { useLinking } from '../links/useLinking';
import { RootStackNavigator } from './RootStackNavigator';

/** Transparent: `AppContainer` draws the background behind the screens. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

interface AppNavigationProps {
  /** Called once the first screen has mounted. */
  onReady?: () => void;
}

export function AppNavigation({ onReady }: AppNavigationProps) {
  const linking = useLinking();
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      linking={linking}
      onReady={onReady}
      // Lets `navigate` find a screen by name in any mounted child navigator.
      navigationInChildEnabled
    >
      <RootStackNavigator />
    </NavigationContainer>
  );
}
