import {
  NavigationContainer as Container,
  type LinkingOptions,
  getActionFromState,
} from '@react-navigation/native';
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { enableScreens } from 'react-native-screens';
// Imported for its key listener, so that back works on screens without a handler.
import './backButton';
import { navigationRef } from './navigationRef';

// Off by default in browsers, where hidden tabs would then stay reachable by keyboard.
enableScreens();

type ContainerProps = ComponentProps<typeof Container<ReactNavigation.RootParamList>>;
type Linking = LinkingOptions<ReactNavigation.RootParamList>;

interface NavigationContainerProps extends ContainerProps {
  linking: Linking & Required<Pick<Linking, 'getInitialURL' | 'subscribe' | 'getStateFromPath'>>;
}

/**
 * React Navigation would sync the screens with the address bar. Here links go through `linking` as
 * on a phone instead, so that they open the same screens.
 */
export function NavigationContainer({ linking, ...props }: NavigationContainerProps) {
  const [launch, setLaunch] = useState<Pick<ContainerProps, 'initialState'>>();

  const getLaunchLink = useEffectEvent(async () => linking.getInitialURL());
  const subscribe = useEffectEvent(linking.subscribe);
  const stateOf = useEffectEvent((link?: string | null) => {
    const prefix = linking.prefixes.find((start) => link?.startsWith(start));
    if (!link || !prefix) return undefined;
    return linking.getStateFromPath(link.slice(prefix.length), linking.config);
  });
  const actionOf = useEffectEvent((link: string) => {
    const state = stateOf(link);
    return state && getActionFromState(state, linking.config);
  });

  useEffect(() => {
    void getLaunchLink().then((link) => setLaunch({ initialState: stateOf(link) }));
    return subscribe((link) => {
      const action = actionOf(link);
      if (action) navigationRef.dispatch(action);
    });
  }, []);

  return launch && <Container {...props} {...launch} documentTitle={{ enabled: false }} />;
}
