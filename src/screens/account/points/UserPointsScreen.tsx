import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { FlatListModalWrapper, MARKUP, Spinner } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { accountMessages } from '../messages';
import { SHEET_BUTTON_ROOM, SheetButton } from '../SheetButton';
import { PointsParagraph } from './PointsParagraph';
import { useCustomerData } from './useCustomerData';

export function UserPointsScreen() {
  const { formatMessage } = useIntl();
  const close = useCloseSheet();
  const { points, isLoading } = useCustomerData();
  return (
    <FlatListModalWrapper
      headerTitle={formatMessage({ id: 'NPG4px', defaultMessage: 'My Points' })}
      headerAnimThreshold={0}
      removeDefaultPadding
      contentContainerStyle={styles.sheet}
      onClose={close}
      data={isLoading ? [] : [<Points key="points" count={Number(points)} />]}
      ListEmptyComponent={
        <Spinner size="large" color={Colors.accentPrimary500} style={styles.loader} />
      }
      renderFooter={() =>
        !isLoading && <SheetButton label={formatMessage(accountMessages.gotIt)} onPress={close} />
      }
      renderFooterPadding={SHEET_BUTTON_ROOM}
    />
  );
}

function Points({ count }: { count: number }) {
  const { formatMessage } = useIntl();
  const balance = formatMessage(
    {
      id: '1BmVR+',
      defaultMessage: '{count, plural, =0 {# Points} one {1 Point} other {# Points}}',
    },
    { count },
  );
  return (
    <View style={styles.content}>
      <View style={styles.pill}>
        <Text style={styles.balance}>{balance.toLowerCase()}</Text>
      </View>
      <Text role="heading" style={styles.headline}>
        {formatMessage({ id: 'O9m7Ak', defaultMessage: 'Wallet has become points!' })}
      </Text>
      <Text role="heading" style={styles.heading}>
        {formatMessage({ id: '/rXbZM', defaultMessage: 'What are points?' })}
      </Text>
      <PointsParagraph
        html={formatMessage(
          {
            id: 'dXtwmf',
            defaultMessage:
              'Points are a type of <em>benefit</em>, used at the time of <em>payment for your purchase</em> as a discount.',
          },
          MARKUP,
        )}
      />
      <Text role="heading" style={styles.heading}>
        {formatMessage({ id: '9Xk9Ej', defaultMessage: 'How do I earn these points?' })}
      </Text>
      <PointsParagraph
        html={formatMessage(
          {
            id: 's6FvQ9',
            defaultMessage:
              'You earn points when you <em>refer a friend</em> or when you <em>participate in a promotion</em> worth points!',
          },
          MARKUP,
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { height: vp(520) },
  loader: { height: vp(340) },
  content: { gap: vp(6), paddingHorizontal: vp(20), paddingTop: vp(12) },
  pill: {
    alignSelf: 'center',
    paddingHorizontal: vp(28),
    paddingVertical: vp(12),
    borderRadius: vp(32),
    backgroundColor: Colors.highlightPrimary50,
  },
  balance: { ...Typography.hero132, color: Colors.supportPrimary400 },
  headline: { ...Typography.hero2, ...Styles.centerText, marginTop: vp(14) },
  heading: { ...Typography.body1, marginTop: vp(14) },
});
