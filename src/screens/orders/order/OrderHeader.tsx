import type { Ref } from 'react';
import { StyleSheet, Text, type TextInstance, View } from 'react-native';
import { BackButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface OrderHeaderProps {
  title?: string;
  titleRef?: Ref<TextInstance>;
  onBackPress: () => void;
}

export function OrderHeader({ title, titleRef, onBackPress }: OrderHeaderProps) {
  return (
    <View style={styles.row}>
      <BackButton onPress={onBackPress} containerStyle={styles.back} />
      {!!title && (
        <Text ref={titleRef} role="heading" style={styles.title}>
          {title}
        </Text>
      )}
    </View>
  );
}

const BUTTON_SIZE = vp(40);

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, paddingHorizontal: vp(16), paddingVertical: vp(10) },
  back: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    backgroundColor: Colors.backgroundPrimary300,
  },
  title: { ...Typography.hero3, ...Styles.centerText, flex: 1, marginRight: BUTTON_SIZE },
});
