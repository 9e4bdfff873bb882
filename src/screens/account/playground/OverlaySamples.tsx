import { useState } from 'react';
import { Modal, StyleSheet, Text, View } from 'react-native';
import { Backdrop, Button, Dialog, ModalScreenWrapper, Tooltip } from '@/ui';
import { Colors } from '@/ui/theme/colors';
import { Styles } from '@/ui/theme/styles';
import { Typography } from '@/ui/theme/typography';
import { vp } from '@/ui/theme/vp';
import { Sample, SampleRow } from './Sample';

type Overlay = 'dialog' | 'sheet' | 'tooltip';

export function OverlaySamples() {
  const [open, setOpen] = useState<Overlay>();
  const close = () => setOpen(undefined);
  return (
    <Sample title="Dialog, sheet and tooltip">
      <SampleRow>
        <Button testID="playground-dialog" label="Dialog" onPress={() => setOpen('dialog')} />
        <Button testID="playground-sheet" label="Sheet" onPress={() => setOpen('sheet')} />
        <Tooltip
          visible={open === 'tooltip'}
          tooltipText="Six is all we have"
          width={vp(126)}
          onClose={close}
        >
          <Button testID="playground-tooltip" label="Tooltip" onPress={() => setOpen('tooltip')} />
        </Tooltip>
      </SampleRow>

      <Dialog visible={open === 'dialog'} useSafeArea onDismiss={close}>
        <View style={styles.card}>
          <Text style={[Typography.hero3, Styles.centerText]}>Empty your cart?</Text>
          <Text style={[Typography.body3, Styles.centerText]}>You can fill it again any time.</Text>
          <Button label="Keep it" onPress={close} />
        </View>
      </Dialog>

      <Modal visible={open === 'sheet'} transparent onRequestClose={close}>
        <Backdrop initialVisible onPress={close} />
        <ModalScreenWrapper
          paddingTop={vp(320)}
          headerTitle="Choose a time"
          isHeaderTransparent={false}
          onBottomSheetClose={close}
        >
          <Text style={[Typography.body3, styles.sheetText]}>Today, 18:00 to 18:30</Text>
        </ModalScreenWrapper>
      </Modal>
    </Sample>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: vp(16),
    padding: vp(24),
    borderRadius: 16,
    backgroundColor: Colors.backgroundPrimary50,
  },
  sheetText: { paddingHorizontal: vp(16) },
});
