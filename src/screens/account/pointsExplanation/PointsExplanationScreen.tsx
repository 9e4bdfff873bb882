import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { GeneralButton, MARKUP, Sheet, generateTestID } from '@/ui';
import { Typography, vp } from '@/ui/theme';
import { PointsParagraph } from '../points/PointsParagraph';

export function PointsExplanationScreen() {
  const close = useCloseSheet();
  return (
    <Sheet onClose={close}>
      <PointsExplanationBottomSheet onClosePress={close} />
    </Sheet>
  );
}

function PointsExplanationBottomSheet({ onClosePress }: { onClosePress: () => void }) {
  const t = useText();
  return (
    <View {...generateTestID('points-explanation-bottom-sheet')} style={styles.content}>
      <Text role="heading" style={Typography.hero1}>
        {t('How to use the points')}
      </Text>
      <PointsParagraph
        html={t(
          'Points are available in your app wallet <strong>within 48 hours of delivering</strong> your order! To access, just click on Menu in the Points section. You can make up to 2 (two) redemptions per day, ok?',
          MARKUP,
        )}
      />
      <PointsParagraph
        html={t(
          'Stay tuned for the deadline: <strong>the points are valid for 90 days</strong> from the date they were generated.',
          MARKUP,
        )}
      />
      <GeneralButton label={t('Ok, understood')} onPress={onClosePress} />
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: vp(16), paddingHorizontal: vp(20) } });
