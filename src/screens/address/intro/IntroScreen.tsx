import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { Icon, Screen } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

/** Lives for one frame, then replaces the stack with the tabs or, without a hub, the address search. */
export function IntroScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'IntroScreen'>();
  const hubId = useAppSelector(selectHubId);

  useEffect(() => {
    const route = hubId
      ? ({ name: 'BottomTabNavigator' } as const)
      : ({ name: 'AddressScreen', params: { ...params, isBackButtonDisabled: true } } as const);
    navigation.reset({ index: 0, routes: [route] });
  }, [hubId, navigation, params]);

  return <IntroBackground />;
}

/** Looks like the last frame of the splash. */
function IntroBackground() {
  return (
    <Screen backgroundColor={Colors.accentPrimary600} style={Styles.centerContent}>
      <Icon name="logo-large" size={vp(220)} color={Colors.white} />
    </Screen>
  );
}
