import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { Icon, type IconName, Touchable, generateTestID } from '@/ui';
import { Styles, Typography, WINDOW_WIDTH } from '@/ui/theme';

const ICON_SIZE = WINDOW_WIDTH / 5.2;

const icons = {
  orderHistory: 'menu-order-again',
  refer: 'menu-refer-friends',
  points: 'menu-spend-points',
  shopByCategory: 'menu-explore',
} as const satisfies Record<string, IconName>;

/** The feed's row of four shortcuts. */
export function MenuWidget() {
  const t = useText();
  const { navigate } = useNavigation();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  return (
    <View {...generateTestID('menu-widget')} style={styles.row}>
      <Card
        type="orderHistory"
        text={t('Order Again')}
        onPress={() => {
          AnalyticsService.trackOrderHistoryWidgetClicked();
          if (isLoggedIn) navigate('BottomTabNavigator', { screen: 'OrdersStack' });
          else navigate('AllOrdersBottomSheetScreen');
        }}
      />
      <Card
        type="refer"
        text={t('Refer Friends')}
        onPress={() => {
          AnalyticsService.trackReferralCodeWidgetClicked();
          navigate('ReferralCodeScreen');
        }}
      />
      <Card
        type="points"
        text={t('My Points')}
        onPress={() => {
          AnalyticsService.trackWalletWidgetClicked();
          navigate('UserPointsScreen');
        }}
      />
      <Card
        type="shopByCategory"
        text={t('Search')}
        onPress={() => {
          AnalyticsService.trackSearchWidgetClicked();
          navigate('BottomTabNavigator', { screen: 'SearchScreen' });
        }}
      />
    </View>
  );
}

interface CardProps {
  type: keyof typeof icons;
  text: string;
  onPress: () => void;
}

function Card({ type, text, onPress }: CardProps) {
  return (
    <Touchable
      testID={`menu-widget-${type}`}
      activeOpacity={0.6}
      onPress={onPress}
      style={styles.card}
    >
      <MenuIcon type={type} />
      <Text style={styles.text}>{text}</Text>
    </Touchable>
  );
}

function MenuIcon({ type }: Pick<CardProps, 'type'>) {
  return <Icon name={icons[type]} size={ICON_SIZE} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  card: { width: ICON_SIZE, alignItems: 'center', gap: 6 },
  text: { ...Typography.label1, ...Styles.centerText },
});
