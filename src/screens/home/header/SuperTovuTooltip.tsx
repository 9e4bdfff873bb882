import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { WINDOW_WIDTH } from '@/platform/constants';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectShowSuperTovuTooltip } from '@/state/session/sessionSelectors';
import { setShowSuperTovuTooltip } from '@/state/session/sessionSlice';
import { Button, LiveText } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

const POINTER_SIZE = 12;

/** Points at the delivery button after the reminder's sheet has closed. */
export function SuperTovuTooltip() {
  const t = useText();
  const dispatch = useAppDispatch();
  const isShown = useAppSelector(selectShowSuperTovuTooltip);
  const text = t('You can switch between view modes here.');
  useEffect(() => {
    if (isShown) AnalyticsService.trackTooltipViewed({ 'Tooltip Text': text });
  }, [isShown, text]);

  if (!isShown) return null;
  return (
    <View style={styles.callout}>
      <View style={styles.pointer} />
      <LiveText role="alert" style={[Typography.subtitle3, styles.text]}>
        {text}
      </LiveText>
      <Button
        label={t('Got it!')}
        labelStyle={[Typography.body4, styles.buttonLabel]}
        backgroundColor={Colors.accentSecondary600}
        onPress={() => dispatch(setShowSuperTovuTooltip(false))}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  callout: {
    width: WINDOW_WIDTH * 0.66,
    gap: vp(10),
    padding: vp(14),
    borderRadius: 16,
    backgroundColor: Colors.supportPrimary400,
  },
  pointer: {
    position: 'absolute',
    top: -POINTER_SIZE / 2,
    right: vp(24),
    width: POINTER_SIZE,
    height: POINTER_SIZE,
    backgroundColor: Colors.supportPrimary400,
    transform: [{ rotate: '45deg' }],
  },
  text: { color: Colors.white },
  button: { alignSelf: 'flex-end' },
  buttonLabel: { color: Colors.supportPrimary400 },
});
