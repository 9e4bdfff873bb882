import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { selectShowHiddenCampaigns } from '@/catalog/editorials/editorialsSelectors';
import { setShowHiddenCampaigns } from '@/catalog/editorials/editorialsSlice';
import { useText } from '@/i18n/useText';
import { openRatingFlow } from '@/navigation/orderRatingRoute';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { setOrder } from '@/orders/rating/orderRatingSlice';
import { crashReports } from '@/platform/services/crashReports';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { Button, Sheet } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { HubSettingsContainer } from './HubSettingsContainer';
import { PlaygroundMenuItem } from './PlaygroundMenuItem';
import { sampleOrder } from './sampleOrder';
import { SampleSwitchListItem } from './SampleSwitchListItem';

/** Staff tools: switch hubs and open screens that are hard to reach. */
export function PowerUserScreen() {
  const t = useText();
  const navigation = useNavigation();
  const close = useCloseSheet();
  const dispatch = useAppDispatch();
  const isNativeCheckout = useFeatureFlag('NATIVE_CHECKOUT_2_11');
  const isHiddenShown = useAppSelector(selectShowHiddenCampaigns);
  const setIsNativeCheckout = (isEnabled: boolean) =>
    dispatch(updateFeatureFlags({ NATIVE_CHECKOUT_2_11: { isEnabled } }));

  const openPlayground = () => navigation.navigate('PlaygroundScreen');
  const adyenSession = { sessionId: 'mock id', sessionData: 'mock data' };
  const actions: [label: string, run: () => void][] = [
    [
      'Go To Order Rating',
      () => {
        dispatch(setOrder(sampleOrder));
        openRatingFlow();
      },
    ],
    ['Crash App', () => crashReports.recordError(new Error('Test crash'))],
    ['Register to Push', () => navigation.navigate('PushNotificationRequestModal')],
    ['Push in Active Order', () => navigation.navigate('OrderPushNotificationReminderScreen')],
    ['Push Click-to-Pay', () => navigation.navigate('ClickToPayScreen', { adyenSession })],
    ['Clear storage', () => void AppStorage.clearStorage()],
  ];

  return (
    <Sheet fullScreen onClose={close}>
      <View style={styles.menu}>
        <Text role="heading" style={Typography.hero1}>
          {t('PowerUser Menu')}
        </Text>
        <Card>
          <HubSettingsContainer />
          <PlaygroundMenuItem onPress={openPlayground} />
        </Card>
        <Text role="heading" style={Typography.hero3}>
          {t('Sample Feature Toggles')}
        </Text>
        <Card>
          <SampleSwitchListItem title="Switch" value />
        </Card>
        <Card>
          <SampleSwitchListItem
            title="Native Checkout"
            value={isNativeCheckout}
            onValueChange={setIsNativeCheckout}
          />
        </Card>
        <Text role="heading" style={Typography.hero3}>
          {t('Vond Campaigns')}
        </Text>
        <Card>
          <SampleSwitchListItem
            title="Show Hidden Campaigns"
            value={isHiddenShown}
            onValueChange={(isShown) => dispatch(setShowHiddenCampaigns(isShown))}
          />
        </Card>
        {actions.map(([label, run]) => (
          <Button key={label} label={label} onPress={run} />
        ))}
      </View>
    </Sheet>
  );
}

function Card({ children }: { children: ReactNode }) {
  return <View style={styles.card}>{children}</View>;
}

const styles = StyleSheet.create({
  menu: { gap: vp(16), paddingHorizontal: vp(16) },
  card: {
    padding: vp(16),
    borderRadius: vp(16),
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
  },
});
