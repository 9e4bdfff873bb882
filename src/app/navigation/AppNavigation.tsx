import { DefaultTheme } from '@react-navigation/native';
import { NavigationContainer } from '@/platform/navigation/NavigationContainer';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { useLinking } from '../links/useLinking';
import { RootStackNavigator } from './RootStackNavigator';

/** Whoever mounts the navigation draws what lies behind the screens. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

interface AppNavigationProps {
  /** Called once the first screen stands. */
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
      // A screen's name is enough to open it from anywhere, whichever navigator holds it.
      navigationInChildEnabled
    >
      <RootStackNavigator />
    </NavigationContainer>
  );
}
