import { Fragment, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';
import { Icon, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { type OrderProgressInput, getOrderProgress, isPaidAtDoor } from './orderProgress';

/** The status and its line come from several responses, shortly after one another. */
const REST_MS = 1000;

interface OrderStatusesContainerProps extends OrderProgressInput {
  orderStatusLabel: string;
  orderStatusSubLabel?: string;
}

export function OrderStatusesContainer({
  orderStatusLabel,
  orderStatusSubLabel,
  ...order
}: OrderStatusesContainerProps) {
  const t = useText();
  const caption = t('Processing');
  const said = [orderStatusLabel, orderStatusSubLabel].filter(Boolean).join('. ');
  useEffect(() => {
    if (!said) return undefined;
    const timer = setTimeout(() => announce(said), REST_MS);
    return () => clearTimeout(timer);
  }, [said]);
  return (
    <View style={styles.container}>
      <View {...generateTestID('progress-icons-container')} style={styles.steps}>
        {getOrderProgress(order).map(({ displayedIcon, isReached, bar }, index) => (
          <Fragment key={displayedIcon + String(index)}>
            <View style={[Styles.alignCenter, !isReached && styles.notReached]}>
              <Icon name={displayedIcon} size={ICON_SIZE} />
              {index === 0 && isPaidAtDoor(order.orderStatus) && (
                <Text {...generateTestID(`status-${caption}`)} style={styles.caption}>
                  {caption}
                </Text>
              )}
            </View>
            {bar && (
              <View style={styles.track}>
                <View
                  style={[styles.fill, { width: `${bar.fill * 100}%`, backgroundColor: bar.color }]}
                />
              </View>
            )}
          </Fragment>
        ))}
      </View>
      <View>
        <Text style={[Typography.hero2, Styles.centerText]}>{orderStatusLabel}</Text>
        {!!orderStatusSubLabel && <Text style={styles.subLabel}>{orderStatusSubLabel}</Text>}
      </View>
    </View>
  );
}

const ICON_SIZE = vp(24);
const BAR_HEIGHT = vp(5);

const styles = StyleSheet.create({
  container: { gap: vp(22), paddingHorizontal: vp(28), paddingTop: vp(16), paddingBottom: vp(24) },
  steps: { ...Styles.rowCenterItems, gap: vp(6) },
  notReached: { opacity: 0.6 },
  caption: {
    ...Typography.support,
    ...Styles.centerText,
    position: 'absolute',
    top: ICON_SIZE + vp(2),
    width: vp(76),
  },
  track: {
    flex: 1,
    height: BAR_HEIGHT,
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: Colors.accentSecondary100,
  },
  fill: { height: BAR_HEIGHT, borderRadius: BAR_HEIGHT / 2 },
  subLabel: {
    ...Typography.body315,
    ...Styles.centerText,
    marginTop: vp(6),
    color: Colors.supportSecondary700,
  },
});
