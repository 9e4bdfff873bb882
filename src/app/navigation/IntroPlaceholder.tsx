import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { openCarriedUrl } from '@/navigation/openUrl';
import type { RootStackParamList } from '@/navigation/routes';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { Button } from '@/ui';
import { Placeholder } from './PlaceholderScreen';

/** Temporary intro: once a hub is picked, opens the tabs and then `initialUrl`. */
export function IntroPlaceholder() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParamList, 'IntroScreen'>>();
  const initialUrl = params?.initialUrl;
  const hubId = useAppSelector(selectHubId);

  useEffect(() => {
    if (!hubId) return;
    navigation.reset({ index: 0, routes: [{ name: 'BottomTabNavigator' }] });
    void openCarriedUrl(initialUrl);
  }, [hubId, initialUrl, navigation]);

  return (
    <Placeholder>
      <Button
        label={intl.formatMessage({ defaultMessage: 'Choose a store' })}
        onPress={() => navigation.navigate('PowerUserScreen')}
      />
    </Placeholder>
  );
}
