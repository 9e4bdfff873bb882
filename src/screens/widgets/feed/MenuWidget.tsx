import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useOrderHistoriesQuery } from '@/api/operations.generated';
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

export interface MenuWidgetProps {
  onOrderHistoryPress?: (hasOrderHistory: boolean) => void;
  onReferralCodePress?: () => void;
  onUserPointsPress?: () => void;
  onPressSearch?: () => void;
}

/** The feed's row of four shortcuts. */
export function MenuWidget({
  onOrderHistoryPress,
  onReferralCodePress,
  onUserPointsPress,
  onPressSearch,
}: MenuWidgetProps) {
  const t = useText();
  const { data } = useOrderHistoriesQuery({
    skip: !useAppSelector(selectIsLoggedIn),
    fetchPolicy: 'cache-and-network',
    refetchOnFocus: true,
  });
  const hasOrderHistory = Boolean(data?.orderHistories?.length);
  return (
    <View {...generateTestID('menu-widget')} style={styles.row}>
      <Card
        type="orderHistory"
        text={t('Order Again')}
        onPress={() => onOrderHistoryPress?.(hasOrderHistory)}
      />
      <Card type="refer" text={t('Refer Friends')} onPress={onReferralCodePress} />
      <Card type="points" text={t('My Points')} onPress={onUserPointsPress} />
      <Card type="shopByCategory" text={t('Search')} onPress={onPressSearch} />
    </View>
  );
}

interface CardProps {
  type: keyof typeof icons;
  text: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

function Card({ type, text, onPress, style }: CardProps) {
  return (
    <Touchable
      testID={`menu-widget-${type}`}
      activeOpacity={0.6}
      onPress={() => onPress?.()}
      style={[styles.card, style]}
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
