import { StackActions, useNavigation } from '@react-navigation/native';
import { type ReactNode, createContext, use } from 'react';
import { useThrottled } from '@/lib/useThrottled';
import type { RootStackParamList } from '@/navigation/routes';

const DOUBLE_TAP_MS = 1000;

type SignUpParams = RootStackParamList['ClickToPaySignUpScreen'];

const ClickToPayScreenNavigationContext = createContext<{
  navigateToClickToPaySignUpScreen: (params: SignUpParams) => void;
}>({ navigateToClickToPaySignUpScreen: () => undefined });

export const useClickToPayScreenNavigation = () => use(ClickToPayScreenNavigationContext);

export function ClickToPayScreenNavigationProvider({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const navigateToClickToPaySignUpScreen = useThrottled((params: SignUpParams) => {
    // Once the sheet is gone, `replace` would remove the order screen instead.
    if (!navigation.isFocused()) return;
    navigation.dispatch(StackActions.replace('ClickToPaySignUpScreen', params));
  }, DOUBLE_TAP_MS);
  return (
    <ClickToPayScreenNavigationContext value={{ navigateToClickToPaySignUpScreen }}>
      {children}
    </ClickToPayScreenNavigationContext>
  );
}
